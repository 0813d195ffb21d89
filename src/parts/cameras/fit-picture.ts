import { CAMERA_VIDEO_ASPECT_RATIO } from "@/components/layout/safe-view";
import type { Layout } from "@/components/layout-aware/layout-aware";

/** The largest picture of a camera that shows whole there. */
export function fitPicture({ width, height }: Layout): Layout {
  const fitted = Math.max(0, Math.min(width, height * CAMERA_VIDEO_ASPECT_RATIO));
  return { width: fitted, height: fitted / CAMERA_VIDEO_ASPECT_RATIO };
}
