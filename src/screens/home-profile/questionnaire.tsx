import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { TextContent } from "@/components/hero/text-content";
import { useBackControl } from "@/components/screen/back-handler";
import { ContentBox, ContentScrollView } from "@/components/text/content-styles";
import { StatusIndicator, type statuses } from "@/parts/install/status-indicator";
import { type StepButton, StepButtons } from "@/parts/install/step-buttons";
import { shieldPresses } from "@/phone/press-shield";
import { getHomeProfileRequest } from "@/state/home-profile/actions";
import { type HomeProfilePageType, homeProfilePageTypes } from "@/state/home-profile/page-types";
import { answerKeys, homeProfileMachine, questionnaire } from "@/state/home-profile/questionnaire";
import { getHasHomeProfileFailed, getHomeProfileData } from "@/state/home-profile/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { Send } from "@/state/journeys/chart";
import { useJourney } from "@/state/journeys/use-journey";
import { useFresh } from "@/state/use-fresh";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { RadioGroupWrapper } from "./choices";
import { messages, questionnaireMessages as texts } from "./messages";
import { PageWrapper } from "./page-wrapper";
import { getHeldChoice, questions } from "./questions";

interface NoteProps {
  status?: keyof typeof statuses;
  title: MessageDescriptor;
  body?: MessageDescriptor;
  buttons?: readonly StepButton[];
}

const Note = ({ status, title, body, buttons = [] }: NoteProps) => (
  <ContentScrollView contentContainerStyle={styles.page}>
    <ContentBox grow>
      {status && <StatusIndicator status={status} />}
      <TextContent title={title} body={body && [body]} a11yFocusOnTitle />
    </ContentBox>
    <View style={styles.buttons}>
      <StepButtons buttons={buttons} />
    </View>
  </ContentScrollView>
);

const isQuestion = (name: string): name is HomeProfilePageType => Object.hasOwn(homeProfilePageTypes, name);

function noteOf(name: string, send: Send): NoteProps {
  const next = { text: general.next, onPress: () => send("NEXT") };
  switch (name) {
    case "START":
      return { title: texts.start, body: messages.contentDescription, buttons: [next] };
    case "SAVING":
      return { status: "LOADING", title: texts.saving };
    case "FAILED":
      return {
        status: "ERROR",
        title: texts.failed,
        body: texts.failedBody,
        buttons: [
          { text: texts.retry, onPress: () => send("RETRY") },
          { text: texts.back, onPress: () => send("BACK"), isSecondary: true },
        ],
      };
    default:
      return {
        status: "SUCCESS",
        title: texts.complete,
        body: texts.completeBody,
        buttons: [{ ...next, text: general.done }],
      };
  }
}

function Questionnaire() {
  const dispatch = useDispatch();
  const profile = useSelector(getHomeProfileData);
  const { state, send } = useJourney(homeProfileMachine, { implementations: questionnaire });
  const { name, context } = state;
  useFresh(() => void dispatch(getHomeProfileRequest()), { failure: useSelector(getHasHomeProfileFailed) });
  // The second tap of a double tap would answer the next question with what is known already.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page begins anew
  useEffect(() => shieldPresses(), [name]);
  const goBack = () => send(name === "COMPLETE" ? "NEXT" : "BACK");
  useBackControl(goBack);

  if (!isQuestion(name)) {
    return (
      <PageWrapper
        title={messages.title}
        a11yFocusOnTitle={false}
        backAction={goBack}
        hideBackButton={name === "SAVING"}
      >
        <Note key={name} {...noteOf(name, send)} />
      </PageWrapper>
    );
  }
  const { title, field, write } = questions[name];
  const held = getHeldChoice(name, profile[field]);
  const value = getHeldChoice(name, context[answerKeys[name]]) ?? held;
  return (
    <PageWrapper key={name} title={title} backAction={goBack}>
      <RadioGroupWrapper
        pageType={name}
        value={value}
        button={general.next}
        isRequired
        onConfirm={(choice) => send("NEXT", { answer: choice && write(choice), isKept: choice === held })}
      />
    </PageWrapper>
  );
}

/** Asks all that is to be known of a home, beginning with what it has told already. */
export function HomeProfileQuestionnaire() {
  // What was answered for a home that has gone isn't true of the next one.
  return <Questionnaire key={useSelector(getCurrentHomeId)} />;
}
HomeProfileQuestionnaire.options = { popGesture: false };

const styles = StyleSheet.create({
  /** Its buttons stand where those of the questions do. */
  page: { paddingBottom: 0 },
  buttons: { paddingHorizontal: size.ss8 },
});
