import { OrderedList, type Step } from "@/components/list/ordered-list";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import type { IconType } from "@/icons/glyphs";
import { typeNames } from "@/nodes/profile";
import { contactOptions } from "@/parts/support/contact";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import type { SearchFailure } from "@/state/install-devices/actions";
import type { MessageDescriptor } from "@/texts/messages";
import { searchFailures } from "./search-failures";
import { StepPage } from "./step-page";
import { thermostatMessages as messages } from "./thermostat-messages";

const defaultSteps: readonly Step[] = [
  { title: messages.noThermostatLabel1, subtitle: messages.noThermostatText1 },
  { title: messages.noThermostatLabel2, subtitle: messages.noThermostatText2 },
  { title: messages.noThermostatLabel3, subtitle: messages.noThermostatText3 },
];

interface ThermostatTroubleshootingProps {
  backAction: () => void;
  retryAction: () => void;
  title: MessageDescriptor;
  backIcon?: IconType;
  /** What the user can try, in place of the usual steps. */
  textListItems?: readonly Step[];
  /** What keeps the search from finding any. It is told in place of title and steps, which wouldn't help. */
  failure?: SearchFailure;
}

/** Tells that the set-up of a thermostat can't go on, and what may help. */
export function ThermostatTroubleshooting(props: ThermostatTroubleshootingProps) {
  const { backAction, retryAction, backIcon, textListItems = defaultSteps } = props;
  const { title, text } = props.failure ? searchFailures[props.failure] : { title: props.title };
  const { isVisible, toggle } = useModalVisible(false);
  return (
    <StepPage
      status={text && "ERROR"}
      title={title}
      body={[text]}
      buttons={[
        { text: messages.tryAgainButton, onPress: retryAction },
        { text: messages.contactButton, onPress: toggle, isSecondary: true },
      ]}
      backAction={backAction}
      isCancel={backIcon === "CLOSE"}
      qaName="screen.install-thermostat.troubleshooting"
    >
      {!text && <OrderedList items={textListItems} isLight />}
      <ContactActionSheet
        isOpen={isVisible}
        type={typeNames.THERMOSTAT_UI}
        contactOptions={[contactOptions.EMAIL, contactOptions.PHONE, contactOptions.LIVE_CHAT]}
        onCancel={toggle}
      />
    </StepPage>
  );
}
