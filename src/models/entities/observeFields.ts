import { _isComputingDerivation, createAtom, type IAtom } from 'mobx';

const VALUES = Symbol('values');
const ATOMS = Symbol('atoms');

interface Observed {
  [VALUES]?: Record<string, unknown>;
  [ATOMS]?: Record<string, IAtom>;
}

/**
 * Makes fields of a class observable, and gives them their first values. A feed holds thousands of
 * models and shows ten. MobX's own observables are made with each object, which costs more than twenty
 * times what the object itself does; these cost nothing until somebody observes them.
 *
 * The class declares such a field by its type alone. A value given there, or in a class built on it,
 * would hide the field from its observers: it belongs here.
 */
export function observeFields<Model extends object>(
  { prototype }: { prototype: Model },
  firstValues: Partial<Model>,
): void {
  for (const [name, firstValue] of Object.entries(firstValues)) {
    Object.defineProperty(prototype, name, {
      configurable: true,
      // Whoever walks through the fields of a model with `for … in` meets these too.
      enumerable: true,
      get(this: Observed) {
        if (_isComputingDerivation()) {
          const atoms = this[ATOMS] ?? attach<IAtom>(this, ATOMS);
          (atoms[name] ??= createAtom(name)).reportObserved();
        }
        const value = this[VALUES]?.[name];
        return value === undefined ? firstValue : value;
      },
      set(this: Observed, value: unknown) {
        const values = this[VALUES] ?? attach(this, VALUES);
        if (values[name] === value) return;
        values[name] = value;
        this[ATOMS]?.[name]?.reportChanged();
      },
    });
  }
}

/** Attached out of sight, so that no copy of a model shares them. */
function attach<Value>(model: object, key: symbol): Record<string, Value> {
  const value = {};
  Object.defineProperty(model, key, { value });
  return value;
}
