import type { People } from '../accounts/People.ts';
import type { Clock } from '../Clock.ts';
import type { Publish } from '../Connections.ts';
import type { AccountReports } from '../trading/AccountReports.ts';

/** What everything that moves money into, out of and between accounts works with. */
export type WalletFloor = { clock: Clock; people: People; publish: Publish; reports: AccountReports };
