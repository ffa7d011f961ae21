import { _isComputingDerivation, createAtom, type IAtom } from 'mobx';

const STATE = Symbol('state');

/** The values of the observed fields, and what tells their observers. */
interface State {
  [field: string]: unknown;
  [atom: symbol]: IAtom | undefined;
}

interface Observed {
  [STATE]?: State;
}

/**
 * Makes fields of a class observable, and gives them their first values. A feed holds thousands of
 * models and shows ten. MobX's own observables are made with each object, which costs more than twenty
 * times what the object itself does; these cost nothing until somebody observes them.
 *
 * Who observes one of the fields hears of all that are given together. What changes often, or without
 * the member's doing, is given apart, so that nothing else is drawn anew.
 *
 * The class declares such a field by its type alone. A value given there, or in a class built on it,
 * would hide the field from its observers: it belongs here.
 */
export function observeFields<Model extends object>(
  { prototype }: { prototype: Model },
  firstValues: Partial<Model>,
): void {
  const atom = Symbol('atom');
  for (const [name, firstValue] of Object.entries(firstValues)) {
    Object.defineProperty(prototype, name, {
      configurable: true,
      // Whoever walks through the fields of a model with `for … in` meets these too.
      enumerable: true,
      get(this: Observed) {
        if (_isComputingDerivation()) {
          (getState(this)[atom] ??= createAtom(name)).reportObserved();
        }
        const value = this[STATE]?.[name];
        // The server may send null for an empty list.
        const isMissing = value === undefined || (value === null && Array.isArray(firstValue));
        return isMissing ? firstValue : value;
      },
      set(this: Observed, value: unknown) {
        const state = getState(this);
        if (state[name] === value) return;
        state[name] = value;
        state[atom]?.reportChanged();
      },
    });
  }
}

/** Attached out of sight, so that no copy of a model shares it. */
function getState(model: Observed): State {
  if (!model[STATE]) Object.defineProperty(model, STATE, { value: {} });
  return model[STATE]!;
}
