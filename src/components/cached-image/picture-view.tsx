import { useEffect, useEffectEvent, useState } from "react";
import { Image, type ImageProps } from "react-native";
import { type PictureRequest, showPicture } from "@/phone/pictures";

/** The address of a picture shipped with the app, or a request for one that the service holds. */
export type ImageSource = string | PictureRequest;

const normaliseSource = (source: ImageSource): PictureRequest =>
  typeof source === "string" ? { uri: source } : source;

export interface PictureViewProps
  extends Omit<ImageProps, "source" | "defaultSource" | "onLoad" | "onError"> {
  source: ImageSource;
  /** Shown until the picture is there, and when it can't be had. */
  placeholder?: string;
  onLoad?: () => void;
  onError?: () => void;
}

/** What an image element can load, in place of a request that only the phone can make. */
function useAddress(source: ImageSource, onError: () => void): string | undefined {
  const request = normaliseSource(source);
  const isHeldByService = /^https?:/.test(request.uri);
  const isPlain = !isHeldByService || (!request.headers && !request.cacheOmitURLParams);
  const key = JSON.stringify(request);
  const [loaded, setLoaded] = useState<{ key: string; address: string }>();
  const fail = useEffectEvent(onError);

  useEffect(() => {
    if (isPlain) return;
    const picture = showPicture(JSON.parse(key));
    let isWanted = true;
    picture.address.then(
      (address) => isWanted && setLoaded({ key, address }),
      () => isWanted && fail(),
    );
    return () => {
      isWanted = false;
      picture.release();
    };
  }, [isPlain, key]);

  if (isPlain) return request.uri;
  return loaded?.key === key ? loaded.address : undefined;
}

/** The phone's picture loader. */
export function PictureView({ source, placeholder, onLoad, onError, ...props }: PictureViewProps) {
  const address = useAddress(source, () => onError?.());
  return (
    <Image
      {...props}
      source={address === undefined ? undefined : { uri: address }}
      defaultSource={placeholder === undefined ? undefined : { uri: placeholder }}
      onLoad={onLoad}
      onError={onError}
    />
  );
}
