import type { PrivateChannels } from './PrivateChannels.ts';

/** Initial notifications of the verification channels. Steps that haven't begun have no record. */
export const verificationChannels: PrivateChannels = {
  'verification.level': (account, _, { verification }) => verification.fileOf(account).level,
  'verification.state': (account, _, { verification }) => verification.fileOf(account).state,
  'verification.individual': (account, _, { verification }) => verification.fileOf(account).individual,
  'verification.corporate': (account, _, { verification }) => verification.fileOf(account).corporate,
  'verification.id': (account, _, { verification }) => verification.fileOf(account).id,
  'verification.residence': (account, _, { verification }) => verification.fileOf(account).residence,
};
