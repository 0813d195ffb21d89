const WIDEST = 400;
const QUALITY = 0.5;

/** Lets the user take a picture or choose one. Answers nothing when the user has thought better of it. */
const chooseFile = () =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement("input");
    input.type = "file";
    input.accept = "image/*";
    input.addEventListener("change", () => resolve(input.files?.[0]));
    input.addEventListener("cancel", () => resolve(undefined));
    input.click();
  });

/** The chosen picture as a small JPEG in Base64. */
export async function choosePhoto(): Promise<string | undefined> {
  const file = await chooseFile();
  if (!file) return undefined;
  const picture = await createImageBitmap(file);
  const canvas = document.createElement("canvas");
  canvas.width = Math.min(picture.width, WIDEST);
  canvas.height = Math.round((picture.height * canvas.width) / picture.width);
  canvas.getContext("2d")?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL("image/jpeg", QUALITY).split(",")[1];
}
