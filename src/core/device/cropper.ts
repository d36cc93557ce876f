// The way from code that picks a picture to the crop screen, which `components/pictures/cropper/CropHost` draws.

export type CropRequest = {
  uri: string;
  width: number;
  height: number;
  mimeType?: string;
  /** Asks for a square of this many pixels. The user chooses the shape when left out. */
  squareSize?: number;
};

export type CroppedImage = { uri: string; width: number; height: number; mimeType?: string };

/** Null when the user leaves without a picture. */
export type Cropper = (request: CropRequest) => Promise<CroppedImage | null>;

let cropper: Cropper | undefined;

/** Answers with the function that withdraws it. */
export function provideCropper(provided: Cropper) {
  cropper = provided;
  return () => {
    if (cropper === provided) cropper = undefined;
  };
}

export async function cropImage(request: CropRequest) {
  if (!cropper) throw new Error("There is no crop screen to open");
  return cropper(request);
}
