/** The makers who quote block RFQs. An anonymous RFQ has to go to at least five of them. */
export const MAKERS = ['AMBER', 'BASALT', 'COBALT', 'DUNE', 'EMBER', 'FJORD', 'GARNET', 'HEATH'];
