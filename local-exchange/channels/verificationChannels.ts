import type { PrivateChannels } from './PrivateChannels.ts';

/** What is known of the user. Of what hasn't begun there is no record yet. */
export const verificationChannels: PrivateChannels = {
  'verification.level': (account, _, { verification }) => verification.fileOf(account).level,
  'verification.state': (account, _, { verification }) => verification.fileOf(account).state,
  'verification.individual': (account, _, { verification }) => verification.fileOf(account).individual,
  'verification.corporate': (account, _, { verification }) => verification.fileOf(account).corporate,
  'verification.id': (account, _, { verification }) => verification.fileOf(account).id,
  'verification.residence': (account, _, { verification }) => verification.fileOf(account).residence,
};
