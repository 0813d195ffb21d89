import { camera } from "../classes";
import type { Registry } from "../decoder";
import { cameraProfile } from "./camera";

/** Among products and devices alike. */
export const cameras: Registry = [{ profile: camera.isProfile, decode: cameraProfile }];
