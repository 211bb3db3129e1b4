import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import { loadWithRetry } from '../../live/loadWithRetry';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { inventoryActions } from '../../store/inventory/inventorySlice';
import type { AppStore } from '../../store/store';
import { addComboDetails, initAllCombos } from '../../store/thunks/comboDetails';
import { fetchInstruments, getInventory } from './getInventory';

const STATES = 'instrument.state.any.any';
const INSTRUMENTS = 'Loading the instruments';
const REFRESH_PAUSE_MS = 500;
const BATCH_MS = 100;

type InstrumentStateChange = { instrument_name: string; state: string };

/**
 * Collects names for a moment and handles them together: an expiry closes and lists hundreds of instruments at once.
 */
function inBatches(handle: (names: string[]) => void): (name: string) => void {
  const names: string[] = [];
  return (name) => {
    names.push(name);
    if (names.length === 1) setTimeout(() => handle(names.splice(0)), BATCH_MS);
  };
}

/**
 * Returns the function to call on each new connection. It loads all instruments and combos, and keeps the store current
 * when some open or close.
 */
export function followMarkets(
  client: ZolvantClient,
  isTest: boolean,
  store: AppStore,
  isConnected: () => boolean,
): () => Promise<void> {
  const { timer } = client;
  /** Instruments that have closed. An answer that is older than that may still contain them. */
  const closed = new Set<string>();
  const withoutClosed = (instruments: InstrumentRecord[]) =>
    instruments.filter(({ instrument_name }) => !closed.has(instrument_name));
  let loads = 0;

  const refreshInstruments = async () => {
    const instruments = await fetchInstruments(client, !isTest);
    // Parsing the long answer and rendering the changes each take a while, so let presses be handled in between
    await new Promise((resolve) => setTimeout(resolve, 0));
    if (isConnected()) store.dispatch(inventoryActions.updateInstrumentsList(withoutClosed(instruments)));
  };

  const loadCombos = (isWanted: () => boolean) => {
    const load = async () => {
      if (!(await store.dispatch(initAllCombos(closed)))) throw new Error('no list of combos');
    };
    void loadWithRetry(timer, 'Loading the combos', load, isWanted);
  };

  // In batches, because each update of the store makes every list on screen check for changes
  const removeSoon = inBatches((names) => store.dispatch(inventoryActions.removeInstruments(names)));
  const addCombosSoon = inBatches(([name = '', ...others]) => {
    if (others.length > 0) loadCombos(isConnected);
    else void store.dispatch(addComboDetails(name));
  });

  const refreshSoon = (name: string) => {
    closed.delete(name);
    const refresh = () => void loadWithRetry(timer, INSTRUMENTS, refreshInstruments, isConnected);
    timer.set(INSTRUMENTS, 'timeout', refresh, REFRESH_PAUSE_MS);
  };

  const onInstrumentState = ({ data }: { data?: InstrumentStateChange | null }) => {
    if (!data) return;
    const { instrument_name: name, state } = data;
    const isNew = state === 'created' || state === 'started';
    if (state === 'closed') {
      closed.add(name);
      removeSoon(name);
    }
    if (isNew) refreshSoon(name);
    if (!ZolvantTypes.isComboInstrument(name)) return;
    if (isNew) addCombosSoon(name);
    else if (state === 'deactivated') store.dispatch(inventoryActions.removeComboDetails(name));
  };

  return () => {
    const load = ++loads;
    const isWanted = () => load === loads && isConnected();
    client.subscribe(STATES, onInstrumentState);
    const loadMarkets = async () => {
      // Subscribe first, or an instrument that closes during the request would stay listed
      await client.subscriptionManagers.settled(STATES);
      const inventory = await getInventory(client, !isTest);
      if (!isWanted()) return;
      const instruments = withoutClosed(inventory.instruments);
      store.dispatch(inventoryActions.setInventory({ ...inventory, instruments }));
    };
    loadCombos(isWanted);
    return loadWithRetry(timer, 'Loading the markets', loadMarkets, isWanted);
  };
}
