/** An error in the platform's own terms. */
interface PlatformError {
  status: number;
  code: string;
}

const error = (status: number, code: string): PlatformError => ({ status, code });

export const MALFORMED_REQUEST = error(400, "MALFORMED_REQUEST");
export const MISSING_PARAMETER = MALFORMED_REQUEST;
export const INVALID_OLD_PASSWORD = error(400, "INVALID_OLD_PASSWORD");
export const INVALID_NEW_PASSWORD = error(400, "INVALID_NEW_PASSWORD");
export const INVALID_VERIFICATION_CODE = error(400, "INVALID_VERIFICATION_CODE");
export const MALFORMED_NODE_DESCRIPTOR = error(400, "MALFORMED_NODE_DESCRIPTOR");
export const LIMIT_EXCEEDED = error(400, "LIMIT_EXCEEDED");
export const UNSUPPORTED_DEVICE_CONFIG = error(400, "UNSUPPORTED_DEVICE_CONFIG");
export const NOT_MODIFIED = error(304, "NOT_MODIFIED");
export const ACCOUNT_LOCKED = error(401, "ACCOUNT_LOCKED");
export const NOT_AUTHORIZED = error(401, "NOT_AUTHORIZED");
export const RESET_PASSWORD = error(401, "RESET_PASSWORD");
// The platform answers with this status, not with 429.
export const TOO_MANY_REQUESTS = error(401, "TOO_MANY_REQUESTS");
export const FORBIDDEN = error(403, "FORBIDDEN");
export const NO_SUCH_USER = error(404, "NOT_FOUND");
export const NOT_FOUND = NO_SUCH_USER;
export const CONFLICT = error(409, "CONFLICT");
export const INTERNAL_SERVER_ERROR = error(500, "UNEXPECTED_ERROR");
export const UNEXPECTED_ERROR = INTERNAL_SERVER_ERROR;
export const SERVICE_UNAVAILABLE = error(502, "SERVICE_UNAVAILABLE");
export const BAD_GATEWAY = error(503, "BAD_GATEWAY");
export const REQUEST_TIMEOUT = BAD_GATEWAY;
