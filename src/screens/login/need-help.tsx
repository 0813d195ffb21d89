import { View } from "react-native";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { TextWithLink } from "@/components/text/formatted-text";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { openUrl } from "@/state/application/actions";
import { getSupportContact } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { needHelpMessages as messages } from "./need-help-messages";

/** Helps somebody who can't sign in. */
export function NeedHelp() {
  const dispatch = useDispatch();
  const contact = useStored(getSupportContact);
  return (
    <FormPage title={messages.needHelp} qaName="screen.need-help">
      <View>
        <TextMedium4 role="heading">{messages.username}</TextMedium4>
        <TextRegular2>{messages.usernameHelper}</TextRegular2>
      </View>
      <View>
        <TextMedium4 role="heading">{messages.password}</TextMedium4>
        <TextWithLink
          message={messages.passwordHelper}
          onPress={() => void corvelNavigate.push(screenIds.forgottenPassword)}
        />
      </View>
      <View>
        <TextMedium4 role="heading">{messages.contact}</TextMedium4>
        <TextRegular2>{messages.contactHelper}</TextRegular2>
        <Button.Secondary message={contact.value} onPress={() => dispatch(openUrl(contact))} />
      </View>
    </FormPage>
  );
}
