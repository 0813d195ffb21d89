import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { DualLine, DualLineIcon } from "@/components/cell/line-rows";
import { FormRows } from "@/components/form/form-page";
import { UnderlinedTextRegular2 } from "@/components/text/content-styles";
import { TextWithLink } from "@/components/text/formatted-text";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { requestErrorAlert } from "@/state/alerts/actions";
import { mfaJourneyEntries, screenIds as trackedIds } from "@/state/analytics/screen-names";
import { getMFA } from "@/state/application/actions";
import { getIsCognitoVerificationEnabled, getIsPhoneVerified } from "@/state/application/selectors";
import { changePasswordErrors } from "@/state/authentication/messages";
import { getIsTrustedDevicesListHidden } from "@/state/feature-flags/selectors";
import { useFresh } from "@/state/use-fresh";
import { getUserMobile } from "@/state/user/selectors";
import { TextRegular2 } from "@/theme/text";
import { AccountPage, Section } from "./account-page";
import { securityMessages as messages } from "./messages";
import { SecondFactorSwitch, useSecondFactor } from "./second-factor";
import { showVerificationSuccess } from "./verification-success";

/** What keeps others out of the account: the second factor, the number for its codes and the trusted devices. */
export function AccountSecurity() {
  const dispatch = useDispatch();
  const factor = useSecondFactor();
  const isPhoneVerified = useSelector(getIsPhoneVerified);
  const isProofAsked = useSelector(getIsCognitoVerificationEnabled) && !isPhoneVerified;
  const mobile = useSelector(getUserMobile);
  const isListHidden = useSelector(getIsTrustedDevicesListHidden);
  useTrackView(trackedIds.mfaSetupMfaOnOff);
  useFresh(() => {
    if (!factor.cannotModify) dispatch(getMFA());
  });

  const proveNumber = (isFactorWanted = false) => {
    if (factor.isSupport) {
      dispatch(requestErrorAlert(changePasswordErrors.FLST_RESTRICTION));
      return;
    }
    void corvelNavigate.push(screenIds.accountVerifyNumber, {
      mobile,
      entryPoint: mfaJourneyEntries.accountInfo,
      onPhoneVerified: () => showVerificationSuccess({ isFactorWanted }),
    });
  };
  const choose = (isWanted: boolean) => {
    // The number has to be proved first, since the codes of the second factor go there.
    if (isWanted && !isPhoneVerified) proveNumber(true);
    else factor.save(isWanted);
  };
  const sections = [
    !factor.isHidden && (
      <Section key="factor">
        {!factor.isOn && <WarningBox text={messages.recommendation} />}
        <FormRows>
          <SecondFactorSwitch factor={factor} onChoose={choose} />
        </FormRows>
        <TextRegular2>{messages.explanation}</TextRegular2>
      </Section>
    ),
    <Section key="number">
      {mobile !== "" && (
        <FormRows>
          <DualLine text={messages.number} subtext={mobile} />
        </FormRows>
      )}
      {isProofAsked && !factor.cannotModify && (
        <WarningBox
          isSmall
          text={
            <TextWithLink
              message={mobile ? messages.unprovedNumber : messages.missingNumber}
              onPress={() => proveNumber()}
              baseText={TextRegular2}
              activeText={UnderlinedTextRegular2}
            />
          }
        />
      )}
    </Section>,
    !isListHidden && (
      <Section key="devices">
        <FormRows>
          <DualLineIcon
            text={messages.trustedDevices}
            subtext={messages.trustedDevicesHint}
            icon="PHONE"
            hasArrow
            onPress={() => void corvelNavigate.push(screenIds.trustedDevices)}
            qaName="trusted-devices"
          />
        </FormRows>
      </Section>
    ),
  ].filter(Boolean);
  return <AccountPage title={messages.title} qaName="screen.account-security" sections={sections} />;
}
