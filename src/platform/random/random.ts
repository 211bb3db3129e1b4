import { getRandomBytes, randomUUID as randomUuidOfPlatform } from 'expo-crypto';

export const randomBytes: (count: number) => Uint8Array = getRandomBytes;
export const randomUUID: () => string = randomUuidOfPlatform;
