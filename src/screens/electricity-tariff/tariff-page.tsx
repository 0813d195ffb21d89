import type { ReactNode } from "react";
import { FormPage } from "@/components/form/form-page";
import { TextContent } from "@/components/hero/text-content";
import { useBackControl } from "@/components/screen/back-handler";
import type { IconType } from "@/icons/glyphs";
import type { MessageDescriptor } from "@/texts/messages";

interface TariffPageProps {
  title: MessageDescriptor;
  body?: readonly MessageDescriptor[];
  /** Without it there is no way back. */
  back?: () => void;
  backIcon?: IconType;
  /** Stands above the title. */
  picture?: ReactNode;
  /** A field on the page takes the focus. */
  hasFocusedField?: boolean;
  /** The buttons. */
  actions?: ReactNode;
  qaName?: string;
  children?: ReactNode;
}

/** A page of the journey: a question or an answer, and the way on. */
export function TariffPage({
  title,
  body,
  back,
  backIcon,
  picture,
  actions,
  qaName,
  children,
  hasFocusedField = false,
}: TariffPageProps) {
  useBackControl(() => back?.());
  return (
    <FormPage
      a11yFocusOnTitle={false}
      backAction={back}
      hideBackButton={!back}
      backIcon={backIcon}
      qaName={qaName}
      actions={actions}
    >
      {picture}
      <TextContent title={title} body={body} a11yFocusOnTitle={!hasFocusedField} />
      {children}
    </FormPage>
  );
}
