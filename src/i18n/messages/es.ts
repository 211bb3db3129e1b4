/*
 * An empty catalog, with which `t` takes each text from English.
 */
import type { Catalog } from '../translate';

export const messages: Catalog = {};
