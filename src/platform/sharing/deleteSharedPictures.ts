import { File, Paths } from 'expo-file-system';

/**
 * Deletes the pictures that were shared before, as they show the user's profits. They can't be deleted right after
 * sharing, since the other app may read them later.
 */
export function deleteSharedPictures(): void {
  try {
    for (const entry of Paths.document.list()) {
      if (entry instanceof File && entry.name.endsWith('.png')) entry.delete();
    }
  } catch (error) {
    console.warn('Shared pictures were not deleted:', error);
  }
}
