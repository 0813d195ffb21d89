import { useEffect, useReducer, useState } from "react";
import { View } from "react-native";
import { ImageUrlCache } from "@/storage/image-url-cache";
import { type ImageSource, PictureView, type PictureViewProps } from "./picture-view";

const CACHE_CHECK_MS = 1000;

function useIsCacheLoaded(): boolean {
  const [isLoaded, setIsLoaded] = useState(ImageUrlCache.getIsLoaded);
  useEffect(() => {
    if (isLoaded) return;
    const timer = setInterval(() => setIsLoaded(ImageUrlCache.getIsLoaded()), CACHE_CHECK_MS);
    return () => clearInterval(timer);
  }, [isLoaded]);
  return isLoaded;
}

interface CachedImageProps extends Omit<PictureViewProps, "source" | "placeholder" | "onLoad" | "onError"> {
  /** The address of a picture that the service holds. */
  uri?: string;
  /** The version of that picture. It is shown from the address under which it first loaded. */
  etag?: string;
  /** A fixed picture. */
  source?: ImageSource;
  /** Shown when the service has no picture. */
  fallback?: ImageSource;
}

export function CachedImage({ uri, etag, source, fallback, ...props }: CachedImageProps) {
  const isCacheLoaded = useIsCacheLoaded();
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const address = uri && etag ? (ImageUrlCache.get(etag) ?? uri) : uri;
  const headers = etag ? { etag, cache: "web" } : undefined;
  const picture = address ? { uri: address, headers } : (fallback ?? source);
  if (!isCacheLoaded || !picture) return <View {...props} />;

  const remember = () => {
    if (address && etag && !ImageUrlCache.get(etag)) ImageUrlCache.set(etag, address);
  };
  // The remembered address may have run out. The one that the service has given since may still work.
  const forget = () => {
    if (!uri || !etag) return;
    ImageUrlCache.remove(etag);
    if (address !== uri) redraw();
  };
  return <PictureView {...props} source={picture} onLoad={remember} onError={forget} />;
}
