import { captureException } from "@/log/crash-reports";

interface LoginError {
  accessTokenError: unknown;
  /** Where the makers collect such failures. */
  reference: string;
}

/** Reports a sign-in that has failed though the supplier had nothing to say against the user's entry. */
export function logError({ accessTokenError, reference }: LoginError): void {
  const isError = accessTokenError instanceof Error;
  captureException(
    isError ? accessTokenError : new Error("Customer unable to login with correct QV account details"),
    {
      level: "warning",
      extras: { JIRA: reference, ...(!isError && { error: accessTokenError }) },
    },
  );
}
