/*
 * Builds the pages that tell how to connect Alexa, Google Assistant, Siri and IFTTT. Each page
 * passes a service name and its texts to one shared component, which takes backdrop and badge from
 * that name and hands the rest to the hero page. The pages differ in what they fill: three have
 * numbered steps, Siri adds headed paragraphs, and IFTTT has a button in place of the steps.
 */
import type { ComponentProps } from "react";
import { Button } from "@/components/button/button";
import { HeroPage } from "@/components/hero/hero-page";
import { Emblem, ServiceBackdrop, type ServiceName } from "@/parts/works-with/emblems";
import { useOpenConfiguredPage } from "@/state/config/use-open-configured-page";
import { alexa, googleAssistant, ifttt, siri } from "./explainer-messages";

/**
 * The service name is taken out before the spread, so the hero page doesn't receive it. The spread
 * comes last, so a badge or background passed by a caller would win over the service's own.
 */
type ExplainerProps = ComponentProps<typeof HeroPage> & { service: ServiceName };

/** Says how a service is connected from its own side. */
const Explainer = ({ service, ...page }: ExplainerProps) => (
  <HeroPage
    bgImage={<ServiceBackdrop name={service} />}
    badge={<Emblem name={service} size={96} isOnColour />}
    {...page}
  />
);

export const WorksWithAlexa = () => (
  <Explainer
    service="alexa"
    title={alexa.title}
    description={[alexa.description]}
    numericListTitle={alexa.listTitle}
    numericListContent={[alexa.listContent1, alexa.listContent2, alexa.listContent3, alexa.listContent4]}
  />
);

export const WorksWithGoogleAssistance = () => (
  <Explainer
    service="google"
    title={googleAssistant.title}
    description={[googleAssistant.description]}
    numericListTitle={googleAssistant.listTitle}
    numericListContent={[
      googleAssistant.listContent1,
      googleAssistant.listContent2,
      googleAssistant.listContent3,
      googleAssistant.listContent4,
      googleAssistant.listContent5,
    ]}
  />
);

/**
 * The list alternates between an entry marked as title and the text that belongs to it, so the
 * four entries must keep this order.
 */
export const WorksWithSiri = () => (
  <Explainer
    service="siri"
    title={siri.title}
    description={[siri.description1, siri.description2]}
    listContent={[
      { title: true, text: siri.shortCutTitle1 },
      { text: siri.shortCutDescription1 },
      { title: true, text: siri.shortCutTitle2 },
      { text: siri.shortCutDescription2 },
    ]}
    numericListTitle={siri.listTitle}
    numericListContent={[siri.listContent1, siri.listContent2]}
  />
);

/**
 * A function with a body, unlike its siblings, because it has to call a hook before it returns its
 * page.
 */
export function WorksWithIFTTT() {
  const openPage = useOpenConfiguredPage();
  return (
    <Explainer
      service="ifttt"
      title={ifttt.title}
      description={[ifttt.description]}
      listContent={[{ title: true, text: ifttt.listTitle }, { text: ifttt.listContent }]}
      buttons={<Button message={ifttt.learnMoreBtn} onPress={() => openPage("help:ifttt")} hasNoMargin />}
    />
  );
}
