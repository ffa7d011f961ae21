import { action, makeObservable, observableRef } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { type Remote, RemoteValue } from '@/network/changes/RemoteValue';

/** A setting that shows its change at once, and what the server has once that has spoken. */
export class ServerSetting<Value> {
  value: Value;
  private readonly remote: RemoteValue<Value>;

  constructor(
    held: Value,
    private readonly server: Remote<Value>,
  ) {
    this.value = held;
    this.remote = new RemoteValue(held);
    makeObservable<this, 'show'>(this, { value: observableRef, show: action });
  }

  /** Never fails: a refused change is taken back. */
  async set(value: Value): Promise<void> {
    const saving = this.remote.set(value, this.server);
    this.show(value);
    try {
      await saving;
    } catch (failure) {
      serviceLocator.log.exception('[NotificationsSettingModel] toggleEnabled', failure);
    }
    this.show(this.remote.value);
  }

  private show(value: Value): void {
    this.value = value;
  }
}
