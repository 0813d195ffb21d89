import { Fragment, type ReactNode } from "react";
import type { ImageProps } from "react-native";
import { useDispatch, useStore } from "react-redux";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds as screens } from "@/navigation/screen-ids";
import { helpVideos } from "@/parts/help-videos/help-videos";
import { CellSelectionList } from "@/parts/install/cell-selection-list";
import { DefaultScreen } from "@/parts/install/default-screen";
import { FormScreen } from "@/parts/install/form-screen";
import { ImageList } from "@/parts/install/image-list";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import type { PageText } from "@/parts/install/page-text";
import type { SetUpPicture } from "@/parts/install/picture";
import { type GuideSection, SectionListScreen } from "@/parts/install/section-list-screen";
import { CallUsModal } from "@/parts/support/call-us-modal";
import { openLink } from "@/phone/open-link";
import { trackAction } from "@/state/analytics/actions";
import { getConfigText } from "@/state/config/selectors";
import { eventIds, screenIds } from "@/state/install-security/tracking";
import type { Send } from "@/state/journeys/chart";
import { isIn, type JourneyState } from "@/state/journeys/run-chart";
import type { RootState } from "@/state/root-reducer";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";

// The pages of introductions and completions differ in their texts, pictures and events only. So they are rows of a table
// for each device, by the state that they show.

export interface PageProps {
  send: Send;
  /** Of the introduction or completion. */
  current: JourneyState;
}
type DrawPage = (page: PageProps) => ReactNode;
/** By state. Of several that fit, the first one counts. */
export type Pages = Readonly<Record<string, DrawPage>>;

/** Finds what shows a state. */
export type MatchPages = (current: JourneyState, send: Send) => () => ReactNode;

export const matchPages =
  (pages: Pages, fallback?: string): MatchPages =>
  (current, send) =>
  () => {
    const state = Object.keys(pages).find((name) => isIn(current, name)) ?? fallback;
    const draw = state === undefined ? undefined : pages[state];
    // Each state has a page of its own, though the next may look alike.
    return draw ? <Fragment key={state}>{draw({ current, send })}</Fragment> : null;
  };

interface FrameProps {
  send: Send;
  /** The phone's back button leads one page back, too. Otherwise it closes the journey. */
  overrideBackButton?: boolean;
  children: ReactNode;
}
export const Frame = ({ send, overrideBackButton, children }: FrameProps) => (
  <InstallScreenWrapper back={() => send("BACK")} overrideBackButton={overrideBackButton}>
    {children}
  </InstallScreenWrapper>
);

/** Each button does one of these. */
interface PageButton {
  text: MessageDescriptor;
  isSecondary?: boolean;
  /** Tells the journey. */
  event?: string;
  /** Opens a page of the web, by the name of its address in the configuration. */
  link?: string;
  video?: keyof typeof helpVideos;
  /** Offers a call to the support. */
  isCall?: boolean;
}

interface HeroRow {
  picture?: SetUpPicture;
  animatedImages?: readonly SetUpPicture[];
  imageResizeMode?: ImageProps["resizeMode"];
  title: MessageDescriptor;
  content?: readonly MessageDescriptor[];
  buttons: readonly PageButton[];
  overrideBackButton?: boolean;
}

function HeroPage(props: HeroRow & PageProps) {
  const { send, picture, content = [], buttons: all, overrideBackButton, ...page } = props;
  const buttons = all.filter(({ video }) => !video || helpVideos[video].videoId);
  const call = useModalVisible(false);
  const store = useStore<RootState>();
  const press = ({ event, link, video, isCall }: PageButton) => {
    if (event) send(event);
    if (link) openLink(getConfigText(store.getState(), link));
    if (video) void corvelNavigate.showModal(screens.youtubeModal, { video: helpVideos[video] });
    if (isCall) call.open();
  };
  return (
    <Frame send={send} overrideBackButton={overrideBackButton}>
      <DefaultScreen
        {...page}
        image={picture}
        // Some texts begin or end with an empty line, which other pages lack.
        content={content.map((text) => formatMessage(text).trim())}
        buttons={buttons.map((button) => ({ ...button, onPress: () => press(button) }))}
      />
      {buttons.some(({ isCall }) => isCall) && (
        <CallUsModal isModalVisible={call.isVisible} close={call.close} />
      )}
    </Frame>
  );
}
/** A picture with a few words. */
export const hero =
  (row: HeroRow): DrawPage =>
  (page) => <HeroPage {...row} {...page} />;

interface GuideRow {
  content: readonly GuideSection[];
  buttonText: MessageDescriptor;
  overrideBackButton?: boolean;
}

/** How something is fitted, step by step. */
export const guide =
  ({ overrideBackButton, ...row }: GuideRow): DrawPage =>
  ({ send }) => (
    <Frame send={send} overrideBackButton={overrideBackButton}>
      <SectionListScreen {...row} done={() => send("NEXT")} />
    </Frame>
  );

interface ThingsRow {
  title: MessageDescriptor;
  content?: readonly MessageDescriptor[];
  contentPosition?: keyof typeof ImageList.contentPosition;
  options: readonly { text: MessageDescriptor; image: SetUpPicture }[];
  buttonText: MessageDescriptor;
  overrideBackButton?: boolean;
}

/** What the user needs for that. */
export const things =
  ({ buttonText, overrideBackButton, ...row }: ThingsRow): DrawPage =>
  ({ send }) => (
    <Frame send={send} overrideBackButton={overrideBackButton}>
      <ImageList {...row} buttons={[{ text: buttonText, onPress: () => send("NEXT") }]} />
    </Frame>
  );

/** What is asked for: where a device is, or what it is there. */
const choices = {
  location: { choose: "CHOOSE_LOCATION", chooseOther: "CHOOSE_OTHER_LOCATION" },
  locationType: { choose: "CHOOSE_LOCATION_TYPE", chooseOther: "CHOOSE_OTHER_LOCATION_TYPE" },
} as const;

/** A choice is made with the words that show, since they become the device's name. */
function useChoice(send: Send, field: keyof typeof choices, screenId?: string) {
  const dispatch = useDispatch();
  return (name: string, room: string) => {
    send(choices[field].choose, { [field]: name });
    if (screenId) dispatch(trackAction(screenId, eventIds.roomSelected, { eventAttributes: { room } }));
  };
}

interface PlacesRow {
  field?: keyof typeof choices;
  title: PageText;
  content?: readonly PageText[];
  options: Readonly<Record<string, MessageDescriptor>>;
  /** Leads to a place that the user names. */
  other: MessageDescriptor;
  /** Without it analytics hear nothing of the choice. */
  screenId?: string;
}

function SelectPlacePage(props: PlacesRow & PageProps) {
  const { send, field = "location", title, content, options, other, screenId } = props;
  const choose = useChoice(send, field, screenId);
  const places = Object.entries(options).map(([key, text]) => ({
    text,
    onPress: () => choose(formatMessage(text), key),
  }));
  const last = { text: other, onPress: () => send(choices[field].chooseOther) };
  return (
    <Frame send={send} overrideBackButton>
      <CellSelectionList title={title} content={content} options={[...places, last]} />
    </Frame>
  );
}
export const selectPlace =
  (row: PlacesRow): DrawPage =>
  (page) => <SelectPlacePage {...row} {...page} />;

interface NameRow {
  field?: keyof typeof choices;
  /** Names the text field otherwise than what it is for. */
  inputId?: string;
  title: PageText;
  buttonText: PageText;
  screenId?: string;
}

function NamePlacePage({ send, field = "location", title, buttonText, ...row }: NameRow & PageProps) {
  const { inputId = field, screenId = field === "location" ? screenIds.contactSensor : undefined } = row;
  const choose = useChoice(send, field, screenId);
  return (
    <Frame send={send} overrideBackButton>
      <FormScreen
        title={title}
        inputs={[{ id: inputId }]}
        buttonText={buttonText}
        save={({ [inputId]: name = "" }) => choose(name, name)}
      />
    </Frame>
  );
}
export const namePlace =
  (row: NameRow): DrawPage =>
  (page) => <NamePlacePage {...row} {...page} />;
