/*
 * Asks the questions that come before any device is set up: whether the address is right, and who
 * does the installing. Answers that move the journey are sent as events, while the others open a
 * modal, a sheet or a link and leave the page where it is. Some answers are tracked as well, under
 * the name of the screen they were given on.
 */
import { useDispatch, useStore } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Question } from "@/parts/install/question";
import { CallUsModal } from "@/parts/support/call-us-modal";
import { openLink } from "@/phone/open-link";
import { trackAction } from "@/state/analytics/actions";
import { getConfigText } from "@/state/config/selectors";
import { getCurrentHome } from "@/state/homes/selectors";
import { eventActions, eventScreens } from "@/state/install-security/tracking";
import type { Send } from "@/state/journeys/chart";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getAddress, getPostcode } from "@/state/user/selectors";
import { BookEngineerSheet } from "../book-engineer-sheet";
import { messages } from "./messages";

interface StepProps {
  send: Send;
}

/** The address as a question. The account's own belongs to the user's first home. */
export function getAddressText(state: RootState): string {
  const home = getCurrentHome(state);
  // Splits at line breaks, takes the spaces around them away and drops empty lines. "3 Harbour
  // View\nFalmouth" becomes two parts, and a missing text becomes none.
  const lines = (text = "") => text.split(/\s*\n\s*/).filter(Boolean);
  // Only a home that is known and not primary uses its own address. With no current home the
  // account's address is taken.
  const address = lines(home && !home.primary ? home.address : getAddress(state));
  const postcode = home && !home.primary ? "" : getPostcode(state);
  // The postcode joins only when there is an address to follow: "1 High Street" and "AB1 2CD" give
  // "1 High Street, AB1 2CD?", but a postcode alone gives just "?".
  return `${[...address, ...(address.length > 0 && postcode ? [postcode] : [])].join(", ")}?`;
}

export function LocationCheck({ send }: StepProps) {
  const dispatch = useDispatch();
  const call = useModalVisible(false);
  const location = useStored(getAddressText);
  const { locationCheck } = eventScreens;
  useTrackView(locationCheck);
  // A wrong address can't be corrected here: the answer is tracked and the user is offered a call,
  // with no event sent.
  const refuse = () => {
    dispatch(trackAction(locationCheck, eventActions.wrongLocation));
    call.open();
  };
  return (
    <>
      <Question
        question={messages.locationCheck}
        content={[{ message: messages.locationCheckContent }, { message: location, bold: true }]}
        buttons={[
          {
            message: messages.yes,
            // The location travels in the event, where SET_LOCATION picks it up for the context.
            // It is the text as shown, question mark included.
            onPress: () => send("PRO_INSTALL_QUESTION", { location }),
            isPrimary: true,
          },
          { message: messages.no, onPress: refuse },
        ]}
        hasHorizontalButtons
        back={() => send("BACK")}
        overrideBackButton
      />
      <CallUsModal isModalVisible={call.isVisible} close={call.close} />
    </>
  );
}

export function ProInstallQuestion({ send }: StepProps) {
  const dispatch = useDispatch();
  // Asking for a professional opens this sheet over the question, so after closing it the user can
  // still choose another answer.
  const booking = useModalVisible(false);
  const { proInstallCheck } = eventScreens;
  useTrackView(proInstallCheck);
  // Builds a button's handler from what it does and the name it is tracked by, so that each of the
  // three answers is both carried out and recorded.
  const press = (act: () => void, action: string) => () => {
    act();
    dispatch(trackAction(proInstallCheck, action));
  };
  const { tapYes, tapInstallMyself, tapBuyNow } = eventActions;
  return (
    <>
      <Question
        question={messages.proInstallQuestion}
        content={[{ message: messages.proInstallQuestionContent }]}
        buttons={[
          { message: messages.yes, onPress: press(() => send("PRO_INSTALL_INTRO"), tapYes) },
          {
            message: messages.installMyself,
            onPress: press(() => send("INSTALL_MYSELF_INTRO"), tapInstallMyself),
          },
          { message: messages.buyProInstall, onPress: press(booking.open, tapBuyNow) },
        ]}
        back={() => send("BACK")}
        overrideBackButton
      />
      <BookEngineerSheet isVisible={booking.isVisible} close={booking.close} />
    </>
  );
}

export function ProInstallIntro({ send }: StepProps) {
  const store = useStore<RootState>();
  // The link is looked up by its key at the press, so a configuration that arrives after the page
  // was drawn still counts.
  const opens = (link: string) => () => openLink(getConfigText(store.getState(), link));
  return (
    <Question
      question={messages.proInstallIntro}
      content={[{ message: messages.proInstallIntroContent }]}
      buttons={[
        { message: messages.proInstallIntroOption1, onPress: opens("help:keepwardUrl") },
        { message: messages.proInstallIntroOption2, onPress: opens("help:webshopUrl") },
      ]}
      back={() => send("BACK")}
      overrideBackButton
    />
  );
}
