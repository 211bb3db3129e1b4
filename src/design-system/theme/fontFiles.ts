import { Roboto_400Regular } from '@expo-google-fonts/roboto/400Regular';
import { Roboto_500Medium } from '@expo-google-fonts/roboto/500Medium';
import { Roboto_700Bold } from '@expo-google-fonts/roboto/700Bold';
import cryptoFont from '../../assets/fonts/Crypto-Font.ttf';
import iconFont from '../../assets/fonts/iconFont.ttf';

/** Font files by family name, to be loaded before the first screen shows. */
export const fontFiles = {
  'Roboto-Regular': Roboto_400Regular,
  'Roboto-Medium': Roboto_500Medium,
  'Roboto-Bold': Roboto_700Bold,
  'Crypto-Font': cryptoFont,
  'Icon-Font': iconFont,
};
