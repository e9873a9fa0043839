/** The page's own file chooser. Answers nothing when it is closed without a choice. */
export function choosePicture(): Promise<Blob | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
  return new Promise((resolve) => {
    input.onchange = input.oncancel = () => resolve(input.files?.[0]);
    input.click();
  });
}
