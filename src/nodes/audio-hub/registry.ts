/*
 * Matches nodes with audioHub.isProfile and decodes them with audioHubProduct.
 */
import type { Registry } from "../decoder";
import { audioHub, audioHubProduct } from "./audio-hub";

export const audioHubProducts: Registry = [{ profile: audioHub.isProfile, decode: audioHubProduct }];
