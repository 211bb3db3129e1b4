import type { BlockRfqUserInfoRecord } from '../../api-client/types/blockRfq';

/** How makers know the account as a whole, or one of its users. The whole has no user id. */
export type IdentityRow = {
  identity: string;
  is_maker: boolean;
  user_id?: number;
  taker_rating?: string | number;
  parentIdentity?: string;
};

/** The whole first. */
export const toIdentityRows = ({ parent, users }: BlockRfqUserInfoRecord): IdentityRow[] => [
  ...(parent ? [parent] : []),
  ...users.map((user) => ({ ...user, parentIdentity: parent?.identity })),
];
