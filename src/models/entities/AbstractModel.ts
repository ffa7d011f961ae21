import { memoize } from 'es-toolkit/function/memoize';
import { runInAction } from 'mobx';

export type ModelClass<Model extends AbstractModel = AbstractModel> = new () => Model;

export type Fields = Record<string, unknown>;

/**
 * The root of the models. A model takes the place of a server record: it carries the fields of the record
 * under the server's own names, and knows what can be done with them.
 */
export class AbstractModel {
  /** Fields that tie one model to the screen: no copy has them, and no record sets them. */
  static readonly localFields: readonly string[] = [];

  static create<Model extends AbstractModel>(this: ModelClass<Model>, record: object): Model {
    return createModel(this, record);
  }

  static createMany<Model extends AbstractModel>(
    this: ModelClass<Model>,
    records?: readonly object[] | null,
  ): Model[] {
    return records?.map((record) => createModel(this, record)) ?? [];
  }

  /** Answers a model of this class as it is, and makes one of a record. */
  static checkOrCreate<Model extends AbstractModel>(this: ModelClass<Model>, value: object): Model {
    return value instanceof this ? value : createModel(this, value);
  }

  /** The fields that hold a record which is to become a model too. */
  childModels(): Record<string, ModelClass> {
    return {};
  }

  /** Takes over every field of the record. */
  assign(record: object): void {
    const source = record as Fields;
    for (const name of ['username', 'name']) {
      // The server sends a name of digits alone as a number.
      if (source[name] && typeof source[name] !== 'string') source[name] = String(source[name]);
    }
    runInAction(() => {
      const fields = this as unknown as Fields;
      const { reservedNames } = this;
      for (const name in source) {
        if (!reservedNames.has(name)) fields[name] = source[name];
      }
      for (const [name, childClass] of Object.entries(this.childModels())) {
        if (fields[name]) fields[name] = createModel(childClass, fields[name]);
      }
    });
  }

  /** A record must not replace an operation of the model by a field of the same name. */
  protected get reservedNames(): ReadonlySet<string> {
    return getReservedNames(this.constructor as typeof AbstractModel);
  }
}

/** Found once for each class. To look up each field of each record took half the time of making a model. */
const getReservedNames = memoize((modelClass: typeof AbstractModel): ReadonlySet<string> => {
  const names = new Set(modelClass.localFields);
  let owner = modelClass.prototype as object | null;
  for (; owner; owner = Object.getPrototypeOf(owner) as object | null) {
    for (const [name, { enumerable }] of Object.entries(Object.getOwnPropertyDescriptors(owner))) {
      // Operations and read-only values are not enumerable.
      if (!enumerable) names.add(name);
    }
  }
  return names;
});

export function createModel<Model extends AbstractModel>(
  modelClass: ModelClass<Model>,
  record: object,
): Model {
  const model = new modelClass();
  if (__DEV__) checkFields(model);
  model.assign(record);
  return model;
}

/** A class that gives an observed field its own value takes it away from the observers, silently. */
function checkFields(model: AbstractModel): void {
  const hidden = Object.keys(model).find(
    (name) => name in (Object.getPrototypeOf(model) as object),
  );
  if (hidden) throw new Error(`${model.constructor.name}: ${hidden} belongs into observeFields`);
}
