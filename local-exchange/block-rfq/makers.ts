/** Who answers requests for quotes. An anonymous request has to go to five of them at least. */
export const MAKERS = ['AMBER', 'BASALT', 'COBALT', 'DUNE', 'EMBER', 'FJORD', 'GARNET', 'HEATH'];
