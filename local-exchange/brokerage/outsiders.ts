/** Clients of the demo brokers who have no account on this exchange. */
export const OUTSIDERS = ['Lindqvist Trading', 'Okafor Capital', 'Marek Options'];
