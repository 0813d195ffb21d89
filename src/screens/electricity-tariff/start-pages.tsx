/*
 * Opens the tariff journey and asks the first questions: who supplies the electricity and what
 * kind of tariff it is. TariffConfig creates the journey when it mounts and shows either the
 * introduction or, if that is skipped, the supplier page. The pages then send events with what was
 * entered. The supplier page also sends whether an agile rate is on offer, which decides the
 * choices on the page for the kind of tariff.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { filledText, flag, record } from "@/api/shapes";
import { CardCell } from "@/components/cell/card-cell";
import { SingleLineRadio } from "@/components/cell/choice-rows";
import { TextInput } from "@/components/text-input/text-input";
import { WarningBox } from "@/components/warning-box/warning-box";
import { StepPage } from "@/parts/install/step-page";
import { type TariffContext, tariffEntry } from "@/state/electricity-tariff/journey";
import { getEnergySuppliers } from "@/state/energy-tariffs/selectors";
import { useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { messages as shared } from "@/texts/general";
import { size } from "@/theme/theme";
import picture from "./img-tariff-prices.svg";
import { messages as general, startMessages as messages } from "./messages";

/** Says what the tariff is good for. */
export function AddTariff({ isOnboarding = false }: { isOnboarding?: boolean }) {
  const send = useSend(tariffEntry);
  const leave = () => send("BACK");
  return (
    <StepPage
      picture={picture}
      title={messages.addTariff}
      body={[general.thisHelpsCharging]}
      buttons={[
        { text: messages.start, onPress: () => send("NEXT") },
        ...(isOnboarding ? [{ text: messages.notNow, onPress: leave, isSecondary: true }] : []),
      ]}
      // After the set-up of a charger there is nothing to go back to.
      backAction={isOnboarding ? undefined : leave}
      qaName="add-tariff"
    />
  );
}

const readSupplier = record({ name: filledText }, { isAgileRateEnabled: flag });
/**
 * An entry that readSupplier can't read becomes an empty list, which flatMap drops, so one bad
 * entry doesn't spoil the rest. Each call builds a new array.
 */
const getSuppliers = (state: RootState) =>
  getEnergySuppliers(state).flatMap((supplier) => readSupplier(supplier) ?? []);

/**
 * Ignores case and outer spaces, so " abc " matches "ABC".
 */
const isAlike = (a: string, b: string) => a.trim().toLowerCase() === b.trim().toLowerCase();

/** Asks for the supplier: one of the list, or any other. */
export function SupplierEntry({ context }: { context?: TariffContext }) {
  const send = useSend(tariffEntry);
  const suppliers = useStored(getSuppliers);
  // The context gives the starting text and nothing more: a later change to it doesn't overwrite
  // what is being typed. It may be absent when TariffConfig shows this page first.
  const [name, setName] = useState(context?.supplier ?? "");
  // Derived from the text, so typing a full name selects its radio button just as pressing it
  // does. It is an element of this render's list, which lets the radio buttons compare by
  // identity.
  const chosen = suppliers.find((supplier) => isAlike(supplier.name, name));
  const typed = name.trim();
  // Typing finds a supplier in a long list. Once one is chosen, the others are there to choose again.
  const offered = chosen
    ? suppliers
    : suppliers.filter((supplier) => supplier.name.toLowerCase().includes(typed.toLowerCase()));
  const next = () => {
    // The keyboard's submit key also calls this, and the disabled state of the button doesn't
    // cover that path.
    if (typed === "") return;
    // A match sends the list's own spelling and its agile setting: " abc " goes out as "ABC". Any
    // other name is sent trimmed, with no agile rate.
    const { name: supplier, isAgileRateEnabled = false } = chosen ?? { name: typed };
    send("NEXT", { supplier, isAgileRateEnabled });
  };
  return (
    <StepPage
      title={messages.whoSupplies}
      buttons={[{ text: shared.next, onPress: next, isDisabled: typed === "", qaName: "next" }]}
      backAction={() => send("BACK")}
      qaName="supplier"
    >
      <TextInput
        label={messages.supplier}
        value={name}
        onChangeText={setName}
        autoCorrect={false}
        autoComplete="off"
        maxLength={60}
        onSubmitEditing={next}
        qaName="supplier"
      />
      <View role="radiogroup">
        {offered.map((supplier) => (
          <SingleLineRadio
            key={supplier.name}
            text={supplier.name}
            isActive={supplier === chosen}
            onValueChange={() => setName(supplier.name)}
            noHorizontalPadding
          />
        ))}
      </View>
    </StepPage>
  );
}

/** Asks for the kind of tariff. */
export function TariffEntry({ context }: { context: TariffContext }) {
  const send = useSend(tariffEntry);
  // The event serves both as the key of the card and as what is sent when it is pressed, so each
  // must be unique and known to the journey. The agile card depends on the flag that SupplierEntry
  // sent.
  const kinds = [
    { title: general.singleRate, detail: messages.singleRateDetail, event: "SINGLE_RATE" },
    { title: general.multiRate, detail: messages.multiRateDetail, event: "MULTI_RATE" },
    ...(context.isAgileRateEnabled
      ? [{ title: general.agileRate, detail: messages.agileRateDetail, event: "AGILE_RATE" }]
      : []),
  ];
  return (
    <StepPage title={messages.whatType} backAction={() => send("BACK")} qaName="what-tariff">
      <WarningBox text={general.typeTip} isTip isSapphire isSmall />
      <View style={styles.cards}>
        {kinds.map(({ title, detail, event }) => (
          <CardCell key={event} text={title} subtext={detail} onPress={() => send(event)} />
        ))}
      </View>
    </StepPage>
  );
}

interface TariffConfigProps {
  skipLanding?: boolean;
  isOnboarding?: boolean;
  /** Of the charger. */
  id?: string;
  /** What has been entered, once the journey has come back here. */
  context?: TariffContext;
}

/** Where the journey begins. It lasts as long as this page. */
export function TariffConfig({ skipLanding = false, isOnboarding, id, context }: TariffConfigProps) {
  const dispatch = useDispatch();
  const begin = useEffectEvent(() => {
    tariffEntry.create({ dispatch, skipLanding, isOnboarding, id });
    // The supplier page is already on the screen, so the journey has to catch up without opening
    // it again. The event must follow create, which sets up the journey that receives it.
    if (skipLanding) tariffEntry.send("NEXT_WITHOUT_NAVIGATION");
  });
  useEffect(() => begin(), []);
  return skipLanding ? <SupplierEntry context={context} /> : <AddTariff isOnboarding={isOnboarding} />;
}

const styles = StyleSheet.create({ cards: { marginTop: size.ss6 } });
