import type { IndividualFormRecord } from '../../src/api-client/types/verification.ts';

/** Complete answers of a user who lives in the Netherlands. */
export const DEMO_ANSWERS: IndividualFormRecord = {
  first_name: 'Robin',
  last_name: 'Jansen',
  street_name: 'Keizersgracht',
  building_number: '12',
  postcode: '1015 CN',
  city: 'Amsterdam',
  date_of_birth: Date.UTC(1988, 4, 17),
  country: 'NLD',
  nationality: 'NLD',
  country_of_birth: 'NLD',
  place_of_birth: 'Utrecht',
  state: 'N/A',

  purpose_of_account: 2,
  source_of_funds: [1, 2],
  source_of_income: [1],
  estimated_net_worth: 5,
  estimated_annual_income: 5,
  intended_number_of_trades: 200,
  intended_deposit_amount: 3,
  employment_status: 1,
  company_owner: false,
  employer_name: 'Delta Works',
  employer_address: 'Damrak 1, Amsterdam',
  job_industry: 19,

  investor_classification: 2,
  investor_experience: 1,
  annual_income_above_threshold: true,
  high_risk_products: true,
  risk_of_liquidation: true,
  risk_of_losing_virtual_assets: true,
  personal_position_monitoring: true,
  files: { proof_of_product_experience: 1, proof_of_annual_income: [{ id: 2 }] },
};
