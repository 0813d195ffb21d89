import { useEffect, useState } from "react";
import { type ImageSource, PictureView, type PictureViewProps } from "@/components/cached-image/picture-view";

const STEP_MS = 1500;

interface AnimatedImageProps extends Omit<PictureViewProps, "source"> {
  images: readonly ImageSource[];
}

/** Which of so many pictures is to be seen now, one after the other, without end. Another list starts its time anew. */
export function usePlaceInTurn(count: number, list = "") {
  const [place, setPlace] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another list starts the time of its picture anew
  useEffect(() => {
    if (count < 2 && place === 0) return;
    const timer = setTimeout(() => setPlace(place + 1 < count ? place + 1 : 0), STEP_MS);
    return () => clearTimeout(timer);
  }, [place, count, list]);
  return place;
}

/** Plays still pictures one after the other, without end. */
export function AnimatedImage({ images, ...props }: AnimatedImageProps) {
  // The owner may pass a new but equal list with each drawing, which must not start the pictures again.
  const place = usePlaceInTurn(images.length, JSON.stringify(images));
  const image = images[place] ?? images.at(-1);
  return image === undefined ? null : <PictureView {...props} source={image} />;
}
