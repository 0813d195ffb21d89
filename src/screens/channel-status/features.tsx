/*
 * Lists a node's attributes under headers that open and close, with every value as JSON text that
 * has passed through the mask.
 */
import { Fragment, useState } from "react";
import { Icon } from "@/icons/icon";
import { maskSecrets } from "@/log/mask";
import type { FeatureAttribute } from "@/nodes/types";
import { featureAsKey } from "./node-labels";
import { DetailRow, TitleRowExpander } from "./rows";

const INDENTATION = 4;

/** The value as text. Attributes that are secrets stay hidden. */
function textOf({ attribute, value }: FeatureAttribute): string {
  // The name goes in along with the value, so the mask can tell a secret by what it is called.
  const masked = maskSecrets({ attribute, value }) as { value: unknown };
  // JSON.stringify gives undefined for an undefined value, which becomes an empty text here.
  return JSON.stringify(masked.value, null, INDENTATION) ?? "";
}

/** A node's attributes. Those that were reported together open together. */
export function Features({ attributes }: { attributes: readonly FeatureAttribute[] }) {
  const [openIds, setOpenIds] = useState<FeatureAttribute["sequenceId"][]>([]);
  function toggle(id: FeatureAttribute["sequenceId"]): void {
    // Without this, one press would open every attribute that has no sequenceId.
    if (id === undefined) return;
    setOpenIds(openIds.includes(id) ? openIds.filter((other) => other !== id) : [...openIds, id]);
  }
  // Opening goes by sequenceId but the rows below go by featureType: two attributes of one feature
  // make two headers, and each lists both attributes.
  return attributes.map(({ featureType, attribute, sequenceId }) => {
    const isOpen = openIds.includes(sequenceId);
    return (
      <Fragment key={`${featureType} ${attribute}`}>
        <TitleRowExpander
          label={featureAsKey(featureType)}
          active={isOpen}
          icon={<Icon type="TICK_GREEN" />}
          onPress={() => toggle(sequenceId)}
        />
        {isOpen &&
          attributes
            .filter((other) => other.featureType === featureType)
            .map((other) => (
              <DetailRow key={other.attribute} label={other.attribute} lines={8}>
                {textOf(other)}
              </DetailRow>
            ))}
      </Fragment>
    );
  });
}
