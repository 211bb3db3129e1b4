/** Browsers differ in what they share, but all of them download. */
export async function sharePicture(png: string, fileName: string): Promise<void> {
  const link = document.createElement('a');
  link.href = `data:image/png;base64,${png}`;
  link.download = fileName;
  link.click();
}
