import type { ReactNode } from "react";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { useBackControl } from "@/components/screen/back-handler";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular4 } from "@/theme/text";

interface ActionInfoBoxProps {
  title: MessageDescriptor;
  body: ReactNode;
  buttonText: MessageDescriptor;
  onPress: () => void;
}

/** A page that says one thing and offers one way on. */
export function ActionInfoBox({ title, body, buttonText, onPress }: ActionInfoBoxProps) {
  useBackControl(onPress);
  return (
    <FormPage
      title={title}
      hideBackButton
      qaName="action-info-box"
      actions={<Button message={buttonText} onPress={onPress} />}
    >
      <TextRegular4>{body}</TextRegular4>
    </FormPage>
  );
}
