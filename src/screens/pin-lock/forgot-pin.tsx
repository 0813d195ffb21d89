import { useDispatch } from "react-redux";
import { FormPage } from "@/components/form/form-page";
import { TextWithLink } from "@/components/text/formatted-text";
import { forgetPin } from "@/state/pin/actions";
import { forgotPinMessages as messages } from "./messages";

/** The only way on without the PIN leads through the password. */
export function ForgotPin() {
  const dispatch = useDispatch();
  return (
    <FormPage title={messages.forgotPin} qaName="screen.forgot-pin">
      <TextWithLink message={messages.forgotText} onPress={() => dispatch(forgetPin())} />
    </FormPage>
  );
}
