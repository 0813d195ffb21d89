import { call, delay, race, take } from "typed-redux-saga";
import { InstallDeviceError } from "@/protocol/camera-setup/constants";
import { CameraSetUpError } from "./errors";
import type { CameraConnection } from "./protocol-handler";

const LONGEST_ANSWER = 10_000;

/** The first thing that comes of a command. */
function* ask(handler: CameraConnection, frame: Uint8Array) {
  const replies = yield* call([handler, handler.send], frame);
  try {
    return yield* take(replies);
  } finally {
    replies.close();
  }
}

/** Makes the function that has a camera carry out a command, and answers the payload of its reply. */
export const createSendCommand = (handler: CameraConnection) =>
  function* sendCommand(
    frame: Uint8Array,
    expectedReplyCode: number,
    isValidReply: (payload: Uint8Array) => boolean,
  ) {
    const { reply } = yield* race({ reply: call(ask, handler, frame), isLate: delay(LONGEST_ANSWER) });
    if (reply?.errorCode) throw new CameraSetUpError(reply.errorCode);
    if (reply?.commandType !== expectedReplyCode || !isValidReply(reply.payload)) {
      const reason = reply ? `The camera has answered with ${reply.commandType}` : "The camera is silent";
      throw new CameraSetUpError(InstallDeviceError.deviceNotResponding, reason);
    }
    return reply.payload;
  };
