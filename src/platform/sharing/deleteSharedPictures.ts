import { File, Paths } from 'expo-file-system';

/** Shared pictures stay, since the app that takes one may read it later. They show what the user has earned. */
export function deleteSharedPictures(): void {
  try {
    for (const entry of Paths.document.list()) {
      if (entry instanceof File && entry.name.endsWith('.png')) entry.delete();
    }
  } catch (error) {
    console.warn('Shared pictures were not deleted:', error);
  }
}
