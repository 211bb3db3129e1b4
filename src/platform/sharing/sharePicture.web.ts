import { saveFile } from './saveFile.web';

/** Browsers differ in what they can share, but all of them can download. */
export const sharePicture = async (png: string, fileName: string): Promise<void> =>
  saveFile(`data:image/png;base64,${png}`, fileName);
