/*
 * Holds the countries that the payout forms work with: the codes that can receive money, and a
 * list of codes with English names. The named list is built once, when the module loads, in the
 * order of `CODES`, and pickers filter it by the allowed codes.
 */
import { countries } from 'i18n-iso-countries/langs/en.json';

/** Where the payment processor can send money. */
export const allowedCountries = {
  allowedCountriesBankAccount: (
    'AT AU BE BG CA CH CY CZ DE DK EE ES FI FR GB GR HK HU IE IN IT LU LT LV MT MY NL NO NZ ' +
    'PL PT RO SE SG SI SK US'
  ).split(' '),
};

/** In the order of their English names. */
const CODES = (
  'AF AX AL DZ AS AD AO AI AQ AG AR AM AW AU AT AZ BS BH BD BB BY BE BZ BJ BM BT BO BA BW ' +
  'BV BR IO BN BG BF BI KH CM CA CV KY CF TD CL CN CX CC CO KM CG CD CK CR CI HR CU CY CZ ' +
  'DK DJ DM DO EC EG SV GQ ER EE ET FK FO FJ FI FR GF PF TF GA GM GE DE GH GI GR GL GD GP ' +
  'GU GT GG GN GW GY HT HM VA HN HK HU IS IN ID IR IQ IE IM IL IT JM JP JE JO KZ KE KI KP ' +
  'KR KW KG LA LV LB LS LR LY LI LT LU MO MK MG MW MY MV ML MT MH MQ MR MU YT MX FM MD MC ' +
  'MN ME MS MA MZ MM NA NR NP NL AN NC NZ NI NE NG NU NF MP NO OM PK PW PS PA PG PY PE PH ' +
  'PN PL PT PR QA RE RO RU RW SH KN LC PM VC WS SM ST SA SN RS SC SL SG SK SI SB SO ZA GS ' +
  'ES LK SD SR SJ SZ SE CH SY TW TJ TZ TH TL TG TK TO TT TN TR TM TC TV UG UA AE GB US UM ' +
  'UY UZ VU VE VN VG VI WF EH YE ZM ZW'
).split(' ');

/**
 * These win over the names of the library, where an entry may be one string or several:
 * `[entry].flat()[0]` makes 'A' of both 'A' and ['A', 'B'].
 */
const OTHER_NAMES: Partial<Record<string, string>> = {
  AN: 'Netherlands Antilles',
  US: 'United States',
};

/** By the names that the processor gives them, whatever the member's language. */
export const countryList = CODES.map((code) => ({
  code,
  name: OTHER_NAMES[code] ?? [(countries as Record<string, string | string[]>)[code]].flat()[0]!,
}));
