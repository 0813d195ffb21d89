/*
 * Registers the device with the code from the sign-in and moves on once the request has ended.
 * RegisterPage starts the request when it mounts, then shows the progress that the store reports.
 * The hook useRegistration holds the way onward and is shared with the sign-in page, which uses it
 * when the user has gone back before the end.
 */
import { useEffect, useEffectEvent } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import type { Secret } from "@/log/secret";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { StepPage } from "@/parts/install/step-page";
import { linkActions } from "@/state/account-links/actions";
import { linkSelectors } from "@/state/account-links/selectors";
import { doesProductExist } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useRequestEnd } from "@/state/use-request-end";
import type { AccountLink } from "./links";

export interface RegisterProps {
  /** What the maker's page has led back with. */
  code: Secret;
}

/** Leads on from a page that has noted a registration, once that has ended. */
export function useRegistration({ name, screens }: AccountLink) {
  const selectors = linkSelectors[name];
  const isRegistering = useSelector(selectors.getIsRegisteringDevice);
  const hasSucceeded = useSelector(selectors.getHasRegisterSucceded);
  // Looks the registered device up among the home's known products. The fallback only makes sure
  // that the selector gets a string while no id is there.
  const isThere = useSelector((state: RootState) =>
    doesProductExist(state, { id: selectors.getRegisteredDeviceId(state) ?? "" }),
  );
  // Success alone doesn't mean that the device can be seen. If the registration succeeds but the
  // product isn't known, the success page is pushed with isThere false and tells the user to wait.
  const awaitEnd = useRequestEnd(isRegistering, () => {
    if (hasSucceeded) void corvelNavigate.push(screens.success, { isThere });
    else void corvelNavigate.push(screens.failure);
  });
  // The wait is handed out, not started here, because the callers differ: one begins it right
  // after its own request, the other when it becomes visible again.
  return { isRegistering, awaitEnd };
}

/** Links the accounts. */
export function RegisterPage({ link, code }: RegisterProps & { link: AccountLink }) {
  const { register, views } = link;
  const dispatch = useDispatch();
  useTrackView(views.SYNCING_SCREEN);
  const { isRegistering, awaitEnd } = useRegistration(link);
  // The request goes out before the wait for its end begins.
  const start = useEffectEvent(() => {
    dispatch(linkActions[link.name].registerDevice({ code }));
    awaitEnd();
  });
  // The empty dependencies tie the request to the mount. Running it on later renders would send
  // the same code again.
  useEffect(() => start(), []);
  // Going back only pops the page and cancels nothing here. The sign-in page beneath then picks up
  // a registration that is still running.
  return (
    <StepPage
      status={isRegistering ? "LOADING" : undefined}
      picture={link.picture}
      title={register.title}
      body={[register.body]}
      backAction={() => void corvelNavigate.pop()}
    />
  );
}
