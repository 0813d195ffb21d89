import { FormPage } from "@/components/form/form-page";
import { TextRegular3 } from "@/theme/text";
import { multizoneMessages as messages } from "./messages";

/** For a home of which the supplier can't tell what heating costs. */
export const MultizoneError = () => (
  <FormPage title={messages.title}>
    <TextRegular3>{messages.body}</TextRegular3>
  </FormPage>
);
