import type { Dispatch } from "@reduxjs/toolkit";
import { useDispatch, useSelector, useStore } from "react-redux";
import { HOME_INSTALL_DEVICES } from "@/api/rights";
import { Button } from "@/components/button/button";
import { HeroPage } from "@/components/hero/hero-page";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { Emblem, ServiceBackdrop } from "@/parts/works-with/emblems";
import { CorvelHomeKit } from "@/phone/homekit";
import { openLink } from "@/phone/open-link";
import { requestErrorAlert } from "@/state/alerts/actions";
import { enableHomeKit } from "@/state/homekit/actions";
import {
  getHomeKitIsPaired,
  getHomekitUrl,
  getIsFactoryProvisioned,
  getIsLoading,
} from "@/state/homekit/selectors";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { generic } from "@/texts/feedback";
import { Note } from "./layout";
import { messages } from "./messages";

/** Leads on to the homes in the phone's Home app, unless the user has turned to something else meanwhile. */
async function goToHomes(dispatch: Dispatch, state: RootState): Promise<void> {
  const isHere = () => corvelNavigate.currentScreenId === screenIds.homekit;
  if (getIsFactoryProvisioned(state) || !isHere()) return;
  try {
    const homes = await CorvelHomeKit.getHomes();
    if (isHere()) await corvelNavigate.push(screenIds.homekitHomes, { homes });
  } catch {
    dispatch(requestErrorAlert(generic.UNEXPECTED_ERROR));
  }
}

const goToUnlink = () => void corvelNavigate.push(screenIds.homekitUnlink);

/** Where the hub is linked to the phone's Home app. */
export function HomeKit() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const isLoading = useSelector(getIsLoading);
  const isPaired = useSelector(getHomeKitIsPaired);
  const hasNoCode = useSelector(getIsFactoryProvisioned);
  const helpUrl = useSelector(getHomekitUrl);
  const permission = useStored(getGuestPermissionKey, HOME_INSTALL_DEVICES);

  const link = () => void dispatch(enableHomeKit(() => void goToHomes(dispatch, getState())));
  const [note, button] = isPaired
    ? [
        messages.alreadyPaired,
        <Button key="unlink" message={messages.unlink} onPress={goToUnlink} hasNoMargin />,
      ]
    : hasNoCode
      ? [
          messages.noCode,
          <Button key="help" message={messages.needHelp} onPress={() => openLink(helpUrl)} hasNoMargin />,
        ]
      : [
          isLoading ? messages.linking : undefined,
          <PermissionsAwareFeature key="link" permission={permission}>
            <Button message={messages.link} onPress={link} isLoading={isLoading} hasNoMargin />
          </PermissionsAwareFeature>,
        ];
  return (
    <HeroPage
      bgImage={<ServiceBackdrop name="homeKit" isDark />}
      badge={<Emblem name="homeKit" size={96} isOnColour />}
      title={messages.title}
      description={[messages.description]}
      buttons={
        <>
          {note && <Note role="status">{note}</Note>}
          {button}
        </>
      }
    />
  );
}
