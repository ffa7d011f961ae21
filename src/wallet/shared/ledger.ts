import { groupBy } from 'es-toolkit/array/groupBy';

import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';

export type Delta = 'positive' | 'negative' | 'neutral';

interface OtherUser {
  avatar: ReturnType<UserModel['getAvatarSource']>;
  username: string;
  /** The other one has paid the member. */
  isSender: boolean;
}

/** A movement of money, ready to be shown. */
export interface LedgerRow {
  contract?: string;
  /** What it was, wherever it took place. */
  superType: string;
  /** In whole tokens or dollars. */
  amount: number;
  delta: Delta;
  /** The day, as it stands above its movements. */
  date: string;
  displayTime?: string;
  otherUser: OtherUser | null;
  reward_type?: string;
}

export interface LedgerSection<Row = LedgerRow> {
  title: string;
  data: Row[];
}

/** The movements by day, in their order. */
export function toSections<Row extends { date: string }>(rows: Row[]): LedgerSection<Row>[] {
  return Object.entries(groupBy(rows, ({ date }) => date)).map(([title, data]) => ({
    title,
    data,
  }));
}

export function getOtherUser(record: EntityRecord, isSender: boolean): OtherUser {
  const user = UserModel.checkOrCreate(record);
  return { avatar: user.getAvatarSource(), username: user.username ?? '', isSender };
}
