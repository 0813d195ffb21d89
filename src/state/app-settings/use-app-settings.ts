import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { devConsole, TAGS } from "@/log/dev-console";
import { getEnvironmentName } from "@/state/config/environments";
import { buildCookieKey, getCookie } from "@/state/cookies/selectors";
import { useStored } from "@/state/use-stored";
import { getUserId } from "@/state/user/selectors";
import { CookieStore } from "@/storage/cookie-store";
import { setAppSettings } from "./actions";
import { buildKey } from "./keys";
import { getAppSetting, getAppSettingsLoaded } from "./selectors";

/** Gives a kept text the type that it had. */
export function parse(value: unknown): unknown {
  if (typeof value !== "string") return value;
  const word = value.toLowerCase();
  if (word === "true" || word === "false") return word === "true";
  const number = Number.parseFloat(value);
  return Number.isNaN(number) ? value : number;
}

/** Older apps kept the value on the phone. It moves to the account, for now in every environment but production. */
function useMoveFromPhone(key: string) {
  const dispatch = useDispatch();
  const userId = useSelector(getUserId);
  const isSet = useStored((state) => getAppSetting(state, key) !== undefined);
  const isLoaded = useSelector(getAppSettingsLoaded);
  const kept = useStored(getCookie, key);
  const isMoving = isLoaded && !isSet && kept !== undefined && !/prod/i.test(getEnvironmentName());
  useEffect(() => {
    if (!isMoving) return;
    dispatch(setAppSettings({ [key]: parse(kept) }));
    CookieStore.remove(buildCookieKey(userId, key));
  }, [isMoving, dispatch, key, kept, userId]);
}

/** Reads and writes one of the user's settings. */
export function useAppSettings(key: string) {
  const dispatch = useDispatch();
  const value = useStored(getAppSetting, key);
  const appSettingsLoaded = useSelector(getAppSettingsLoaded);
  useMoveFromPhone(key);
  if (!key) devConsole.error(TAGS.APP_SETTINGS, "useAppSettings hook called lacking required 'key'");

  const setKey = (newValue: unknown) => {
    if (newValue === undefined || newValue === null) {
      devConsole.error(TAGS.APP_SETTINGS, "useAppSettings.setKey hook called lacking required 'value'");
      return;
    }
    dispatch(setAppSettings({ [key]: newValue }));
  };
  return { setKey, getKey: () => value, buildKey, appSettingsLoaded };
}
