import { call } from "typed-redux-saga";
import { sendAgain } from "@/api/held";
import { uploadPicture } from "@/api/home-service";
import type { RequestResult } from "@/api/request";
import { tellFailure } from "@/state/alerts/tell-failure";
import { messages } from "./messages";

/** How the service keeps what belongs to a home. */
export const ENCRYPTED = { "x-amz-server-side-encryption": "aws:kms" };

/**
 * Sends a picture to the address that the service has signed for it. Answers where the picture can be seen until the
 * service is asked for it, and nothing once the user has been told of a failure.
 */
export function* sendPicture(
  [target, refusal]: RequestResult<{ url: string }>,
  pictureBase64: string,
  headers?: Record<string, string>,
) {
  const [, failure] = target
    ? yield* call(() => sendAgain(() => uploadPicture(target.url, pictureBase64, headers)))
    : [null, refusal];
  if (!failure) return `data:image/jpeg;base64,${pictureBase64}`;
  yield* tellFailure(failure, messages.uploadError);
  return undefined;
}
