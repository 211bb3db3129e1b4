// Not translated, as each notice is worded for the law of one country.

const european =
  'This app is operated by ZLV Panama Inc., a broker registered in Panama, and by Zolvant FZE, which holds a licence as ' +
  'a virtual assets exchange in Dubai. Neither company is authorised to provide investment services in the European ' +
  'Union, and neither offers or promotes them there. If you continue to open or use an account, you do so at your own ' +
  'initiative. By using this app you waive the protection that the rules of the European Union (MiFID II) give to ' +
  'investors.';

/**
 * Says the same as the European notice, in Spanish, and is used for ES alone. Nothing ties the two
 * texts together, so a change to one has to be carried over to the other by hand.
 */
const spanish =
  'Esta aplicación es operada por ZLV Panama Inc., un corredor registrado en Panamá, y por Zolvant FZE, que tiene una ' +
  'licencia como bolsa de activos virtuales en Dubái. Ninguna de las dos empresas está autorizada a prestar servicios ' +
  'de inversión en la Unión Europea, y ninguna los ofrece ni promociona allí. Si continúa abriendo o utilizando una ' +
  'cuenta, lo hace por iniciativa propia. Al utilizar esta aplicación renuncia a la protección que las normas de la ' +
  'Unión Europea (MiFID II) otorgan a los inversores.';

/**
 * In English and used for BR alone. It names Brazil in place of the European Union and has no
 * sentence about waiving investor protection, so it can't be made from the European notice by
 * swapping the region. A change to the part about the operating companies has to be made in all
 * three texts.
 */
const brazilian =
  'This app is operated by ZLV Panama Inc., a broker registered in Panama, and by Zolvant FZE, which holds a licence as ' +
  'a virtual assets exchange in Dubai. Neither company is authorised to provide investment services in Brazil, and ' +
  'neither offers or promotes them there. If you continue to open or use an account, you do so at your own initiative.';

/** By the country that the visitor connects from. */
export const disclaimers: Record<string, string | undefined> = {
  DE: european,
  ES: spanish,
  FR: european,
  IT: european,
  NL: european,
  GB: european,
  UK: european,
  BR: brazilian,
};
