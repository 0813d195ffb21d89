import { pathOf } from "./platform";
import { handleApi } from "./request";
import { fetchPost } from "./vantrel";

const beforeSignIn = { authenticate: false, useGlobalEndpoint: true };
const withoutAnswer = { parseBody: false };

export const sendPasswordResetEmail = handleApi<[email: string], Response>(
  (email) => fetchPost("cognito/forgotten-password", { email }, beforeSignIn),
  withoutAnswer,
);

/** The token is the code that the user was sent. */
export const resetPassword = handleApi<[password: string, token: string, email: string], Response>(
  (password, token, email) => fetchPost("global/reset-password", { password, token, email }, beforeSignIn),
  withoutAnswer,
);

export const changePassword = handleApi<[userId: string, password: string, oldPassword: string], Response>(
  (userId, password, oldPassword) =>
    fetchPost(pathOf("user", userId, "set-password"), { password, oldPassword }),
  withoutAnswer,
);
