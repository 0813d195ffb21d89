import { Spacer } from "@/components/screen/spacer";
import { getLowBattery, getPoorConnection } from "@/state/dashboard-evolution/device-readers";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular2 } from "@/theme/text";
import { Warning } from "../card-parts/badges";
import { Row } from "../card-parts/row";

interface SensorLineProps {
  id: string;
  text?: string | MessageDescriptor;
}

/** Since when a sensor's state holds, and whether the sensor needs attention. */
export const SensorLine = ({ id, text }: SensorLineProps) => (
  <>
    <Spacer size={4} />
    <Row>
      <TextRegular2>{text}</TextRegular2>
      <Warning
        hasLowBattery={useStored(getLowBattery, id)}
        hasPoorConnection={useStored(getPoorConnection, id)}
      />
    </Row>
  </>
);
