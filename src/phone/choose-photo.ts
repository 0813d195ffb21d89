const WIDEST = 400;
const QUALITY = 0.5;

/** Lets the user choose a file; nothing when the user has thought better of it. */
const chooseFile = (isCamera: boolean) =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement("input");
    input.type = "file";
    input.accept = "image/*";
    // A phone opens its camera at once, with the lens that looks at the user.
    if (isCamera) input.capture = "user";
    input.addEventListener("change", () => resolve(input.files?.[0]));
    input.addEventListener("cancel", () => resolve(undefined));
    input.click();
  });

/**
 * Lets the user take a picture or choose one. Answers nothing when the user has thought better of it, and fails for what
 * the phone can't read.
 */
export async function choosePhoto(from: "camera" | "library"): Promise<HTMLImageElement | undefined> {
  const file = await chooseFile(from === "camera");
  if (!file) return undefined;
  const photo = new Image();
  photo.src = URL.createObjectURL(file);
  try {
    await photo.decode();
  } catch (error) {
    releasePhoto(photo);
    throw error;
  }
  return photo;
}

/** Nobody looks at the picture any more. */
export const releasePhoto = (photo: HTMLImageElement) => URL.revokeObjectURL(photo.src);

/** A part of a picture, in hundredths of its width and height. */
export interface PhotoArea {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A picture that is ready to be sent. */
export interface FinishedPhoto {
  pictureBase64: string;
  /** Where the phone has it. */
  uri: string;
  /** In bytes. */
  size: number;
}

/** Cuts out a part of the picture, as a small JPEG. */
export function cutPhoto(photo: HTMLImageElement, area: PhotoArea): FinishedPhoto {
  const [across, down] = [photo.naturalWidth / 100, photo.naturalHeight / 100];
  const [width, height] = [area.width * across, area.height * down];
  const canvas = document.createElement("canvas");
  canvas.width = Math.max(Math.round(Math.min(width, WIDEST)), 1);
  canvas.height = Math.max(Math.round((height * canvas.width) / width), 1);
  const drawing = canvas.getContext("2d");
  if (drawing) drawing.imageSmoothingQuality = "high";
  drawing?.drawImage(photo, area.x * across, area.y * down, width, height, 0, 0, canvas.width, canvas.height);
  const uri = canvas.toDataURL("image/jpeg", QUALITY);
  const pictureBase64 = uri.split(",")[1] ?? "";
  return { pictureBase64, uri, size: atob(pictureBase64).length };
}
