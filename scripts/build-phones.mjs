// Builds the Android and iOS bundles into build/phones, as scripts with source maps, unless nothing has changed.
import { build, INPUTS } from './build-web.mjs';

export function buildPhones() {
  const options = ['--platform', 'android', '--platform', 'ios', '--no-minify', '--no-bytecode', '--source-maps'];
  // The simulated phone redirects all requests from this address to the exchange of its flow
  build('bundles for phones', 'phones', INPUTS, { EXPO_PUBLIC_EXCHANGE_HOST: 'localhost:4600' }, options);
}
