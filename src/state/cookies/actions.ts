import { createAction } from "@reduxjs/toolkit";

interface Cookie {
  key: string;
  value: string;
}

export const loadCookies = createAction("corvel/cookies/LOAD_COOKIES");
export const cookiesLoaded = createAction<Record<string, string | undefined>>(
  "corvel/cookies/COOKIES_LOADED",
);
export const cookiesLoadedError = createAction<unknown>("corvel/cookies/COOKIES_LOADED_ERROR");
/** Keeps a small value for the signed-in user. */
export const setCookie = createAction<Cookie>("corvel/cookies/SET_COOKIE");
export const cookieSet = createAction<Cookie>("corvel/cookies/COOKIE_SET");
export const cookieSetError = createAction<unknown>("corvel/cookies/COOKIE_SET_ERROR");
