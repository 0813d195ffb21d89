import type { ComponentProps } from "react";
import { Button } from "@/components/button/button";
import { guideIds, targets } from "@/state/guide/guides";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import type { GuideTip } from "./guide-element-cell";
import { boilerUsageMessages, heatPumpMessages, securityMessages as messages } from "./messages";
import { TipBody } from "./tip-body";

type TipTexts = Pick<GuideTip, "id"> & Record<"title" | "content", MessageDescriptor>;

const TipButton = (props: ComponentProps<typeof Button>) => (
  <Button.SemiTransparent isXtraSmall inlineBlock hasNoMargin {...props} />
);

/** A tip by itself, such as one that opens at a tap. */
export const createTooltip = ({
  id,
  title,
  content,
}: Omit<TipTexts, "title"> & Partial<TipTexts>): GuideTip => ({
  id,
  content: ({ close, buttonTitle }) => (
    <TipBody title={title} content={content} close={close}>
      {buttonTitle && <TipButton message={buttonTitle} onPress={close} />}
    </TipBody>
  ),
});

const HeatPumpDayChartGuide: GuideTip[] = [
  {
    id: targets.efficiency,
    content: ({ close, finish }) => (
      <TipBody title={heatPumpMessages.title} content={heatPumpMessages.content} close={close}>
        {finish && <TipButton message={heatPumpMessages.learnMore} qaName="learnMore" onPress={finish} />}
      </TipBody>
    ),
  },
];

const HSGFullUsageGuide = [createTooltip({ id: targets.fullUsage, ...boilerUsageMessages })];

const securityTexts: TipTexts[] = [
  { id: targets.modeChange, title: messages.modeChangeTitle, content: messages.modeChange },
  { id: targets.devicesTab, title: messages.devicesTitle, content: messages.devices },
  { id: targets.timelineTab, title: messages.timelineTitle, content: messages.timeline },
  { id: targets.sosButton, title: messages.sosTitle, content: messages.sos },
  { id: targets.menu, title: messages.menuTitle, content: messages.menu },
  { id: targets.modeSettings, title: messages.modeSettingsTitle, content: messages.modeSettings },
];

/** The last tip leads to the settings of the modes, for who may change them. */
const createSecurityTips = (leadsToModeSettings: boolean) =>
  securityTexts.map(
    ({ id, title, content }): GuideTip => ({
      id,
      content: ({ close, back, next, finish, goToSecuritySettings }) => (
        <TipBody title={title} content={content} close={close}>
          {back && <TipButton message={messages.back} onPress={back} />}
          {next ? (
            <TipButton message={general.next} onPress={next} />
          ) : (
            <TipButton message={general.done} onPress={finish} />
          )}
          {leadsToModeSettings && goToSecuritySettings && (
            <TipButton message={messages.openModeSettings} onPress={goToSecuritySettings} />
          )}
        </TipBody>
      ),
    }),
  );
const SecurityGuide = createSecurityTips(true);
const SecurityNoCameraGuide = createSecurityTips(false);

const tipsByGuide: Record<string, GuideTip[] | undefined> = {
  [guideIds.security]: SecurityGuide,
  [guideIds.securityWithoutCamera]: SecurityNoCameraGuide,
  [guideIds.heatPumpDayChart]: HeatPumpDayChartGuide,
  [guideIds.hsgFullUsage]: HSGFullUsageGuide,
};

export const findTip = (guideId: string, target: string) =>
  tipsByGuide[guideId]?.find(({ id }) => id === target);
