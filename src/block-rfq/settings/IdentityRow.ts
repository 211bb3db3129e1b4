import type { BlockRfqUserInfoRecord } from '../../api-client/types/blockRfq';

/** The identity of the whole account, which has no user id, or of one of its users. */
export type IdentityRow = {
  identity: string;
  is_maker: boolean;
  user_id?: number;
  taker_rating?: string | number;
  parentIdentity?: string;
};

/** The identity of the whole account comes first. */
export const toIdentityRows = ({ parent, users }: BlockRfqUserInfoRecord): IdentityRow[] => [
  ...(parent ? [parent] : []),
  ...users.map((user) => ({ ...user, parentIdentity: parent?.identity })),
];
