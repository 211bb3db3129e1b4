/*
 * Turns two text tables into a single array when the module loads. A row holds a three-letter
 * code, a two-letter code and the end of a message id, which `readTable` cuts out by position.
 * Rows of the second table also get `region: true`, which is how a consumer can tell territories
 * from countries. The message ids are cast rather than checked, so a misspelt name in a row would
 * pass the compiler.
 */
import type { MessageId } from '../i18n/messages/en';

/**
 * `region` is absent, not false, on entries from the first table, so test it for truthiness
 * instead of comparing it with false.
 */
export type CountryCode = {
  /** The message id of the name. */
  id: MessageId;
  /** The three-letter code, which the exchange stores. */
  code: string;
  /** The two-letter code. */
  alt_code: string;
  /** Set for territories without a nationality of their own. */
  region?: true;
};

/**
 * Both constants match the `code` of a row in the first table, so compare them with `code` and not
 * with `alt_code`.
 */
export const RUSSIAN_FEDERATION_COUNTRY_CODE = 'RUS';
export const BELARUS_COUNTRY_CODE = 'BLR';

// ISO 3166 codes, followed by the last part of the name's message id
const COUNTRIES = `
AFG AF Afghanistan
ALB AL Albania
DZA DZ Algeria
AND AD Andorra
AGO AO Angola
ATG AG AntiguaAndBarbuda
ARG AR Argentina
ARM AM Armenia
AUS AU Australia
AUT AT Austria
AZE AZ Azerbaijan
BHS BS Bahamas
BHR BH Bahrain
BGD BD Bangladesh
BRB BB Barbados
BLR BY Belarus
BEL BE Belgium
BLZ BZ Belize
BEN BJ Benin
BTN BT Bhutan
BOL BO Bolivia
BIH BA BosniaAndHerzegovina
BWA BW Botswana
BRA BR Brazil
BRN BN Brunei
BGR BG Bulgaria
BFA BF BurkinaFaso
BDI BI Burundi
CPV CV CaboVerde
KHM KH Cambodia
CMR CM Cameroon
CAN CA Canada
CAF CF CentralAfricanRepublic
TCD TD Chad
CHL CL Chile
CHN CN China
COL CO Colombia
COM KM Comoros
COD CD CongoDemocraticRepublic
COG CG CongoRepublic
CRI CR CostaRica
HRV HR Croatia
CUB CU Cuba
CYP CY Cyprus
CZE CZ Czechia
CIV CI CoteDIvoire
DNK DK Denmark
DJI DJ Djibouti
DMA DM Dominica
DOM DO DominicanRepublic
ECU EC Ecuador
EGY EG Egypt
SLV SV ElSalvador
GNQ GQ EquatorialGuinea
ERI ER Eritrea
EST EE Estonia
SWZ SZ Eswatini
ETH ET Ethiopia
FJI FJ Fiji
FIN FI Finland
FRA FR France
GAB GA Gabon
GMB GM Gambia
GEO GE Georgia
DEU DE Germany
GHA GH Ghana
GRC GR Greece
GRD GD Grenada
GTM GT Guatemala
GIN GN Guinea
GNB GW GuineaBissau
GUY GY Guyana
HTI HT Haiti
HND HN Honduras
HUN HU Hungary
ISL IS Iceland
IND IN India
IDN ID Indonesia
IRN IR Iran
IRQ IQ Iraq
IRL IE Ireland
ISR IL Israel
ITA IT Italy
JAM JM Jamaica
JPN JP Japan
JOR JO Jordan
KAZ KZ Kazakhstan
KEN KE Kenya
KIR KI Kiribati
KWT KW Kuwait
KGZ KG Kyrgyzstan
LAO LA Laos
LVA LV Latvia
LBN LB Lebanon
LSO LS Lesotho
LBR LR Liberia
LBY LY Libya
LIE LI Liechtenstein
LTU LT Lithuania
LUX LU Luxembourg
MDG MG Madagascar
MWI MW Malawi
MYS MY Malaysia
MDV MV Maldives
MLI ML Mali
MLT MT Malta
MHL MH MarshallIslands
MRT MR Mauritania
MUS MU Mauritius
MEX MX Mexico
FSM FM Micronesia
MDA MD Moldova
MCO MC Monaco
MNG MN Mongolia
MNE ME Montenegro
MAR MA Morocco
MOZ MZ Mozambique
MMR MM Myanmar
NAM NA Namibia
NRU NR Nauru
NPL NP Nepal
NLD NL Netherlands
NZL NZ NewZealand
NIC NI Nicaragua
NER NE Niger
NGA NG Nigeria
PRK KP NorthKorea
MKD MK NorthMacedonia
NOR NO Norway
OMN OM Oman
PAK PK Pakistan
PLW PW Palau
PSE PS Palestine
PAN PA Panama
PNG PG PapuaNewGuinea
PRY PY Paraguay
PER PE Peru
PHL PH Philippines
POL PL Poland
PRT PT Portugal
QAT QA Qatar
ROU RO Romania
RUS RU RussianFederation
RWA RW Rwanda
KNA KN SaintKittsAndNevis
LCA LC SaintLucia
VCT VC SaintVincentAndTheGrenadines
WSM WS Samoa
SMR SM SanMarino
STP ST SaoTomeAndPrincipe
SAU SA SaudiArabia
SEN SN Senegal
SRB RS Serbia
SYC SC Seychelles
SLE SL SierraLeone
SGP SG Singapore
SVK SK Slovakia
SVN SI Slovenia
SLB SB SolomonIslands
SOM SO Somalia
ZAF ZA SouthAfrica
KOR KR SouthKorea
SSD SS SouthSudan
ESP ES Spain
LKA LK SriLanka
SDN SD Sudan
SUR SR Suriname
SWE SE Sweden
CHE CH Switzerland
SYR SY Syria
TWN TW Taiwan
TJK TJ Tajikistan
TZA TZ Tanzania
THA TH Thailand
TLS TL TimorLeste
TGO TG Togo
TON TO Tonga
TTO TT TrinidadAndTobago
TUN TN Tunisia
TKM TM Turkmenistan
TUV TV Tuvalu
TUR TR Turkiye
UGA UG Uganda
UKR UA Ukraine
ARE AE UnitedArabEmirates
GBR GB UnitedKingdom
USA US UnitedStates
URY UY Uruguay
UZB UZ Uzbekistan
VUT VU Vanuatu
VAT VA VaticanCity
VEN VE Venezuela
VNM VN Vietnam
ESH EH WesternSahara
YEM YE Yemen
ZMB ZM Zambia
ZWE ZW Zimbabwe
`;

/**
 * The rows have the same layout as those above. The table a row stands in decides whether its
 * entry gets `region`, so moving a row between the tables changes its meaning and not just its
 * place.
 */
const REGIONS = `
ASM AS AmericanSamoa
AIA AI Anguilla
ATA AQ Antarctica
ABW AW Aruba
BMU BM Bermuda
BES BQ BonaireSintEustatiusAndSaba
BVT BV BouvetIsland
IOT IO BritishIndianOceanTerritory
CYM KY CaymanIslands
CXR CX ChristmasIsland
CCK CC CocosIslands
COK CK CookIslands
CUW CW Curacao
FLK FK FalklandIslands
FRO FO FaroeIslands
GUF GF FrenchGuiana
PYF PF FrenchPolynesia
ATF TF FrenchSouthernTerritories
GIB GI Gibraltar
GRL GL Greenland
GLP GP Guadeloupe
GUM GU Guam
GGY GG Guernsey
HMD HM HeardIslandAndMcDonaldIslands
HKG HK HongKong
IMN IM IsleOfMan
JEY JE Jersey
MAC MO Macao
MTQ MQ Martinique
MYT YT Mayotte
MSR MS Montserrat
NCL NC NewCaledonia
NIU NU Niue
NFK NF NorfolkIsland
MNP MP NorthernMarianaIslands
PCN PN Pitcairn
PRI PR PuertoRico
REU RE Reunion
BLM BL SaintBarthelemy
SHN SH SaintHelenaAscensionAndTristanDaCunha
MAF MF SaintMartinFrenchPart
SPM PM SaintPierreAndMiquelon
SXM SX SintMaartenDutchPart
SGS GS SouthGeorgiaAndTheSouthSandwichIslands
SJM SJ SvalbardAndJanMayen
TKL TK Tokelau
TCA TC TurksAndCaicosIslands
UMI UM UnitedStatesMinorOutlyingIslands
VGB VG VirginIslandsBritish
VIR VI VirginIslandsUS
WLF WF WallisAndFutuna
ALA AX AlandIslands
`;

/**
 * Columns are cut at fixed positions, so rows must have no indentation and exactly one space
 * between the parts. `AFG AF Afghanistan` gives the code `AFG` from positions 0 to 2, the alt_code
 * `AF` from 4 and 5, and the id `countries.Afghanistan` from 7 onwards. A shifted row would raise
 * no error but yield wrong codes.
 */
function readTable(table: string): CountryCode[] {
  // Trimming removes the line breaks next to the backticks, which would otherwise turn into
  // entries with empty codes and the bare id `countries.`. Blank lines inside a table are not
  // removed, so there must be none.
  return table
    .trim()
    .split('\n')
    .map((line) => ({
      code: line.slice(0, 3),
      alt_code: line.slice(4, 6),
      id: `countries.${line.slice(7)}` as MessageId,
    }));
}

/**
 * Nothing sorts the entries: countries come first, then regions, each in the order of their table,
 * so AlandIslands ends the array. The array is shared by its importers and typed as readonly, so
 * copy it before sorting.
 */
export const countries: readonly CountryCode[] = [
  ...readTable(COUNTRIES),
  ...readTable(REGIONS).map((entry) => ({ ...entry, region: true as const })),
];
