import { FixedHeightItemContainer } from "@/parts/navigation-menu/item-container";
import { MenuButton } from "@/parts/navigation-menu/menu-button";
import { messages } from "@/parts/navigation-menu/messages";
import { openLink } from "@/phone/open-link";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { MenuPage } from "./menu-page";

const SETUP_ALEXA = "https://alexa.amazon.com";
const SETUP_GOOGLE_ASSISTANT = "https://assistant.google.com";

const useAddress = (key: string, address: string) =>
  useStored((state) => getConfig(state, `help:${key}`) as string | undefined) ?? address;

/** Where the user connects the home with somebody else's voice assistant. */
export function SetupVoiceAssistant() {
  const assistants = [
    [messages.alexa.id, useAddress("setupAlexa", SETUP_ALEXA)],
    [messages.googleAssistant.id, useAddress("setupGoogleAssistant", SETUP_GOOGLE_ASSISTANT)],
  ] as const;
  return (
    <MenuPage title={messages.voiceAssistants} qaName="menu.help.setup-voice-assistant">
      {assistants.map(([messageId, address]) => (
        <FixedHeightItemContainer key={messageId}>
          <MenuButton
            messageId={messageId}
            rightIcon="EXTERNAL_LINK"
            isPrimary
            noPadding
            onPress={() => openLink(address)}
          />
        </FixedHeightItemContainer>
      ))}
    </MenuPage>
  );
}
