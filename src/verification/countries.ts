export type CountryEntry = {
  name: string;
  /** Three letters, as the exchange stores it. */
  code: string;
  /** Two letters. */
  alt_code: string;
  /** Set where people have the nationality of another country. */
  region?: true;
};

export const RUSSIAN_FEDERATION_COUNTRY_CODE = 'RUS';
export const BELARUS_COUNTRY_CODE = 'BLR';

// The codes and names of ISO 3166, with the short name where that has become the usual one
const COUNTRIES = `
AFG AF Afghanistan
ALB AL Albania
DZA DZ Algeria
AND AD Andorra
AGO AO Angola
ATG AG Antigua and Barbuda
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
BIH BA Bosnia and Herzegovina
BWA BW Botswana
BRA BR Brazil
BRN BN Brunei
BGR BG Bulgaria
BFA BF Burkina Faso
BDI BI Burundi
CPV CV Cabo Verde
KHM KH Cambodia
CMR CM Cameroon
CAN CA Canada
CAF CF Central African Republic
TCD TD Chad
CHL CL Chile
CHN CN China
COL CO Colombia
COM KM Comoros
COD CD Congo (Democratic Republic)
COG CG Congo (Republic)
CRI CR Costa Rica
HRV HR Croatia
CUB CU Cuba
CYP CY Cyprus
CZE CZ Czechia
CIV CI Côte d'Ivoire
DNK DK Denmark
DJI DJ Djibouti
DMA DM Dominica
DOM DO Dominican Republic
ECU EC Ecuador
EGY EG Egypt
SLV SV El Salvador
GNQ GQ Equatorial Guinea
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
GNB GW Guinea-Bissau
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
MHL MH Marshall Islands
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
NZL NZ New Zealand
NIC NI Nicaragua
NER NE Niger
NGA NG Nigeria
PRK KP North Korea
MKD MK North Macedonia
NOR NO Norway
OMN OM Oman
PAK PK Pakistan
PLW PW Palau
PSE PS Palestine
PAN PA Panama
PNG PG Papua New Guinea
PRY PY Paraguay
PER PE Peru
PHL PH Philippines
POL PL Poland
PRT PT Portugal
QAT QA Qatar
ROU RO Romania
RUS RU Russian Federation
RWA RW Rwanda
KNA KN Saint Kitts and Nevis
LCA LC Saint Lucia
VCT VC Saint Vincent and the Grenadines
WSM WS Samoa
SMR SM San Marino
STP ST Sao Tome and Principe
SAU SA Saudi Arabia
SEN SN Senegal
SRB RS Serbia
SYC SC Seychelles
SLE SL Sierra Leone
SGP SG Singapore
SVK SK Slovakia
SVN SI Slovenia
SLB SB Solomon Islands
SOM SO Somalia
ZAF ZA South Africa
KOR KR South Korea
SSD SS South Sudan
ESP ES Spain
LKA LK Sri Lanka
SDN SD Sudan
SUR SR Suriname
SWE SE Sweden
CHE CH Switzerland
SYR SY Syria
TWN TW Taiwan
TJK TJ Tajikistan
TZA TZ Tanzania
THA TH Thailand
TLS TL Timor-Leste
TGO TG Togo
TON TO Tonga
TTO TT Trinidad and Tobago
TUN TN Tunisia
TKM TM Turkmenistan
TUV TV Tuvalu
TUR TR Türkiye
UGA UG Uganda
UKR UA Ukraine
ARE AE United Arab Emirates
GBR GB United Kingdom
USA US United States
URY UY Uruguay
UZB UZ Uzbekistan
VUT VU Vanuatu
VAT VA Vatican City
VEN VE Venezuela
VNM VN Vietnam
ESH EH Western Sahara
YEM YE Yemen
ZMB ZM Zambia
ZWE ZW Zimbabwe
`;

const REGIONS = `
ASM AS American Samoa
AIA AI Anguilla
ATA AQ Antarctica
ABW AW Aruba
BMU BM Bermuda
BES BQ Bonaire, Sint Eustatius and Saba
BVT BV Bouvet Island
IOT IO British Indian Ocean Territory
CYM KY Cayman Islands
CXR CX Christmas Island
CCK CC Cocos Islands
COK CK Cook Islands
CUW CW Curaçao
FLK FK Falkland Islands
FRO FO Faroe Islands
GUF GF French Guiana
PYF PF French Polynesia
ATF TF French Southern Territories
GIB GI Gibraltar
GRL GL Greenland
GLP GP Guadeloupe
GUM GU Guam
GGY GG Guernsey
HMD HM Heard Island and McDonald Islands
HKG HK Hong Kong
IMN IM Isle of Man
JEY JE Jersey
MAC MO Macao
MTQ MQ Martinique
MYT YT Mayotte
MSR MS Montserrat
NCL NC New Caledonia
NIU NU Niue
NFK NF Norfolk Island
MNP MP Northern Mariana Islands
PCN PN Pitcairn
PRI PR Puerto Rico
REU RE Réunion
BLM BL Saint Barthélemy
SHN SH Saint Helena, Ascension and Tristan da Cunha
MAF MF Saint Martin (French part)
SPM PM Saint Pierre and Miquelon
SXM SX Sint Maarten (Dutch part)
SGS GS South Georgia and the South Sandwich Islands
SJM SJ Svalbard and Jan Mayen
TKL TK Tokelau
TCA TC Turks and Caicos Islands
UMI UM United States Minor Outlying Islands
VGB VG Virgin Islands (British)
VIR VI Virgin Islands (US)
WLF WF Wallis and Futuna
ALA AX Åland Islands
`;

function readTable(table: string): CountryEntry[] {
  return table
    .trim()
    .split('\n')
    .map((line) => ({ code: line.slice(0, 3), alt_code: line.slice(4, 6), name: line.slice(7) }));
}

const countries: readonly CountryEntry[] = [
  ...readTable(COUNTRIES),
  ...readTable(REGIONS).map((entry) => ({ ...entry, region: true as const })),
];

/** All countries and regions of the world, with their English names. */
export const getCountries = () => countries;
