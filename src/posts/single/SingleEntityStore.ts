/*
 * Loads one entity by its urn and keeps it, along with whether the last load failed, for an
 * observing screen to draw. A load clears the old failure, then sets either the new entity or the
 * failure flag. Callers await it and read the fields afterwards, since it does not reject.
 */
import { action, makeObservable, observable, observableRef } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { BaseModel } from '@/models/entities/BaseModel';

/** The one entity that a screen shows. */
export class SingleEntityStore {
  /** Null where there is none that the viewer may see. */
  entity?: BaseModel | null = undefined;
  /**
   * Set only when loading throws; a load that finds nothing leaves it false.
   */
  errorLoading = false;

  constructor() {
    // `observableRef` tracks the replacement of the entity, not changes within it; those are for
    // the model itself to report.
    makeObservable(this, {
      entity: observableRef,
      errorLoading: observable,
      setEntity: action,
      setErrorLoading: action,
      clear: action,
    });
  }

  setEntity(entity?: BaseModel | null): void {
    this.entity = entity;
  }

  setErrorLoading(hasFailed: boolean): void {
    this.errorLoading = hasFailed;
  }

  /** Never fails: `errorLoading` tells. */
  async loadEntity(
    urn: string,
    defaultModel?: BaseModel | null,
    asActivities = false,
  ): Promise<void> {
    this.setErrorLoading(false);
    try {
      const entities = serviceLocator.resolve('entities');
      // The entity is replaced only once the answer is there, so the former one stays on view
      // meanwhile, and also after a failure.
      this.setEntity(await entities.single(urn, defaultModel, asActivities));
    } catch (failure) {
      this.setErrorLoading(true);
      serviceLocator.log.exception('[SingleEntityStore]', failure);
    }
  }

  clear(): void {
    this.entity = undefined;
    this.errorLoading = false;
  }
}
