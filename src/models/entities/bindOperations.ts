/**
 * Lets operations of a class be handed around as plain callbacks: each is bound to its object when it is
 * read. Arrow functions would do the same, but be made anew for every object.
 */
export function bindOperations<Model extends object>(
  { prototype }: { prototype: Model },
  ...names: (keyof Model)[]
): void {
  for (const name of names) {
    const operation = prototype[name] as (...args: unknown[]) => unknown;
    Object.defineProperty(prototype, name, {
      configurable: true,
      get(this: Model) {
        return operation.bind(this);
      },
    });
  }
}
