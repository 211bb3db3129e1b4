/*
 * Merges the JSON files of this folder into one catalog.
 */
import { joinTexts } from '../../joinTexts';

/**
 * `false` leaves out subfolders; on a shared id, the later file wins.
 */
export const messages = joinTexts(require.context('.', false, /\.json$/));
