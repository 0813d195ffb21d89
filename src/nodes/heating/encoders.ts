import { encodeHeating } from "./heating-encoder";

export const heatingEncoders = { heating: encodeHeating };
