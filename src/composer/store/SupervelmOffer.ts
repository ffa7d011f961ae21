import type { UserModel } from '@/models/entities/UserModel';

export enum ReplyType {
  text,
  image,
  video,
  live,
}

export enum PaymentType {
  cash,
  tokens,
}

/** Money or tokens that a post offers to a channel for its reply. */
export interface SupervelmOffer {
  channel: Pick<UserModel, 'guid' | 'username' | 'name' | 'merchant' | 'supervelm_settings'>;
  payment_options: {
    amount: number;
    /** The card that pays. */
    payment_method_id?: string;
    payment_type: PaymentType;
  };
  reply_type: ReplyType;
  /** The reply has to be posted to Twitter too. */
  twitter_required: boolean;
  terms_agreed: boolean;
}

/** Somebody else's offer, as far as the post that answers it needs it. */
export interface SupervelmRequest {
  guid: string;
  twitter_required?: boolean;
}
