import { createTextCache } from "./text-cache";

/** The address from which each version of a picture was last shown. Signed addresses change, pictures don't. */
export const ImageUrlCache = createTextCache("ImageCacheKey");
