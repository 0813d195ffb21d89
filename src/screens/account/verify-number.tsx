import { useState } from "react";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { useBackControl } from "@/components/screen/back-handler";
import { TextInput } from "@/components/text-input/text-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds as trackedIds } from "@/state/analytics/screen-names";
import { getIsPhoneVerified } from "@/state/application/selectors";
import { useStored } from "@/state/use-stored";
import { fieldKeys } from "@/state/user/actions";
import { getUserMobile } from "@/state/user/selectors";
import { TextRegular2 } from "@/theme/text";
import { ContactCode } from "./contact-code";
import { editMessages as messages } from "./messages";
import { showVerificationSuccess } from "./verification-success";

interface VerifyNumberProps {
  /** The number to begin with. */
  mobile?: string;
  onGoBack?: () => void;
  onPhoneVerified?: () => unknown;
  /** Where the set-up of the second factor was started. */
  entryPoint?: string;
}

const leave = () => void corvelNavigate.pop();
const showSuccess = () => showVerificationSuccess();

/** Proves the mobile number to which the codes of a second factor go. */
export function VerifyNumber(props: VerifyNumberProps) {
  const { mobile = "", onGoBack = leave, onPhoneVerified = showSuccess, entryPoint } = props;
  const [value, setValue] = useState(mobile);
  const [isCodeWanted, setIsCodeWanted] = useState(false);
  const provedNumber = useStored((state) => getIsPhoneVerified(state) && getUserMobile(state));
  const isProved = provedNumber === value;
  const [tracked] = useState({ eventAttributes: { journeyentry: entryPoint } });
  useTrackView(trackedIds.mfaSetupVerifyNumber, tracked);
  const goBack = isCodeWanted ? () => setIsCodeWanted(false) : onGoBack;
  useBackControl(goBack);

  if (isCodeWanted) {
    return (
      <ContactCode type={fieldKeys.MOBILE} value={value} onConfirmed={onPhoneVerified} onPressBack={goBack} />
    );
  }
  return (
    <FormPage
      title={messages.verifyNumber}
      onPressBack={onGoBack}
      qaName="screen.verify-number"
      actions={
        <Button
          message={messages.save}
          isDisabled={value.length < 7}
          onPress={isProved ? onPhoneVerified : () => setIsCodeWanted(true)}
          qaName="verify-number"
        />
      }
    >
      <TextRegular2>{isProved ? messages.alreadyVerified : messages.verifyNumberExplanation}</TextRegular2>
      <TextInput
        label={messages.enterNewMobile}
        value={value}
        onChangeText={(text) => setValue(text.trim())}
        keyboardType="phone-pad"
        textContentType="telephoneNumber"
      />
    </FormPage>
  );
}
