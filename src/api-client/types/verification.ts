import type { INDICIA_REASON } from './enums.ts';

// Times are milliseconds since the epoch. Numbers as answers are codes from the exchange's option lists.

/** Data of "verification.level". */
export type VerificationLevelRecord = {
  type?: 'individual' | 'corporate';
  /** 1 is verified. */
  level?: number | 'none';
  investor_experience_override?: boolean;
};

export type TaxResidence = { country: string; tin: string; no_tin_reason?: number };

export type TaxIndicia = { country: string; reason: INDICIA_REASON; explanation?: string };

/** Answers to the individual questionnaire. */
export type IndividualFormRecord = {
  first_name?: string;
  last_name?: string;
  street_name?: string;
  building_number?: string;
  postcode?: string;
  city?: string;
  date_of_birth?: number;
  country?: string;
  nationality?: string;
  country_of_birth?: string;
  place_of_birth?: string;
  /** "N/A" if there is none. */
  state?: string;
  require_edd_proof_of_identity?: boolean;

  purpose_of_account?: number;
  estimated_net_worth?: number;
  estimated_annual_income?: number;
  employment_status?: number;
  job_industry?: number;
  intended_deposit_amount?: number;
  source_of_funds?: number[];
  source_of_income?: number[];
  source_of_funds_details?: string;
  source_of_income_details?: string;
  job_industry_details?: string;
  employer_name?: string;
  employer_address?: string;
  company_owner?: boolean;
  intended_number_of_trades?: number;
  intended_yearly_trade_amount?: number;
  liquid_assets_above_threshold?: boolean;
  require_evidence_employment_status?: boolean;
  require_evidence_source_of_funds?: boolean;
  require_evidence_source_of_wealth?: boolean;

  investor_classification?: number | null;
  investor_experience?: number;
  skip_require_proof_of_product_experience?: boolean;
  annual_income_above_threshold?: boolean;
  net_assets_above_threshold?: boolean;
  /** Only sent, with an answer that changes the classification: true moves the account to the Panama company. */
  investor_classification_refresh_consent?: boolean;
  prefilled_investor_product_experience?: boolean;
  prefilled_zolvant_virtual_assets?: boolean;
  assets?: { source: string; amount_usd: number; modified: number }[];
  high_risk_products?: boolean;
  risk_of_liquidation?: boolean;
  risk_of_losing_virtual_assets?: boolean;
  personal_position_monitoring?: boolean;

  carf_crs_tins?: TaxResidence[];
  carf_crs_tin_indicia?: TaxIndicia[];
  /** Name and date of the signature. Either can be missing. */
  carf_crs_signature?: { name?: string; date?: number };

  /** Documents already uploaded, by what they prove. */
  files?: Record<string, unknown>;
};

/** Data of "verification.individual". */
export type VerificationIndividualRecord = {
  /** 300: the exchange asked the user by e-mail for more. */
  error_code?: number;
  user_info: IndividualFormRecord;
};

/** Data of "verification.id" and "verification.residence". */
export type VerificationCheckRecord = {
  /** "pending" while the vendor checks, "error" after a failure. */
  status?: string;
  error_code?: number;
  /** The vendor's page for the check. */
  url?: string;
};

/** Data of "verification.state". */
export type VerificationStateRecord = {
  /** "uninitialized", "pending", "review", "escalated" or "success". */
  status: string;
  /** 300 with status "pending": started and not finished. */
  status_info?: number;
  id_refresh_required?: boolean;
  /** The renewal of the investor classification, if one is in progress. */
  ic_refresh?: {
    completed_on?: number;
    decision?: 'retail_investor' | 'retail_investor_and_panama_migration' | 'retail_investor_and_spot_only';
    consent?: 'needed' | 'accepted' | 'rejected';
  };
};

/** Data of "verification.corporate". */
export type VerificationCorporateRecord = {
  public_data?: { company_details_investor_classification?: number | null };
};

export type KycEnumEntry = { code: number; label: string };

/** Option lists by field. */
export type KycEnumsRecord = Record<string, KycEnumEntry[]>;

export type LegalEntity = 'panama' | 'dubai';

export type LegalDocumentType = 'general_terms' | 'rulebook';

export type LegalDocumentRecord = {
  type: LegalDocumentType;
  version: string | number;
  effective_date: number;
  entity: LegalEntity;
  /** False for a version that takes effect later. */
  current: boolean;
  urls: { pdf: string; html: string };
};

export type LegalDocumentInfoRecord = Record<
  LegalEntity,
  {
    current: Partial<Record<LegalDocumentType, LegalDocumentRecord>>;
    latest: Partial<Record<LegalDocumentType, LegalDocumentRecord>>;
  }
>;

export type UserLegalInfoRecord = {
  entity: LegalEntity;
  entity_last_update?: number;
  eligible_entities: LegalEntity[];
  /** Reasons why the account can't move to another entity. */
  eligibility_blockers: unknown[];
  accepted: Partial<Record<LegalEntity, { general_terms: { version: string | number; accepted: number }[] }>>;
  to_accept: { entity: LegalEntity; type: LegalDocumentType }[];
};
