/** Clients of the demo's brokers who have no account here. */
export const OUTSIDERS = ['Lindqvist Trading', 'Okafor Capital', 'Marek Options'];
