/*
 * Lists the environments and the test accounts of the current one as buttons. Choosing an
 * environment writes it to the config in the store and to a cookie, and the changed config key
 * renders the lists again. Choosing an account dispatches the same sign-in action as the form.
 * Both lists share one generic component and are disabled during a sign-in and after it.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { attemptLogIn, type Credentials } from "@/state/application/actions";
import { getIsLoggedIn, getIsLoggingIn } from "@/state/application/selectors";
import { changeEnv } from "@/state/config/actions";
import { environments, getEnv, getEnvironmentName } from "@/state/config/environments";
import { getConfig } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import { CookieStore } from "@/storage/cookie-store";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";

/**
 * Falls back to the environment's default name while the config holds none. The result is compared
 * with the entry keys, hence the conversion to a string.
 */
const getEnvironmentKey = (state: RootState) =>
  String(getConfig(state, "environment") || getEnvironmentName());

interface Entry<T> {
  /**
   * Serves as the React key as well as the mark of selection, so it must be unique within a list.
   */
  key: string;
  label: string;
  description: string;
  /**
   * Handed to onSelect untouched: a title for an environment, credentials for an account.
   */
  payload: T;
}

interface OptionListProps<T> {
  title: string;
  entries: Entry<T>[];
  /**
   * Left out for a list without a lasting choice, such as the accounts; then no label gets a tick.
   */
  selectedKey?: string;
  isDisabled: boolean;
  onSelect: (payload: T) => void;
}

/**
 * The comma in the type parameter keeps the TSX parser from reading it as a tag.
 */
const OptionList = <T,>({ title, entries, selectedKey, isDisabled, onSelect }: OptionListProps<T>) => (
  <View>
    <TextMedium3 role="heading">{title}</TextMedium3>
    {entries.map(({ key, label, description, payload }) => (
      <View key={key} style={styles.entry}>
        <Button.Secondary
          isXSmall
          inlineBlock
          message={key === selectedKey ? `✓ ${label}` : label}
          isDisabled={isDisabled}
          onPress={() => onSelect(payload)}
        />
        <TextRegular2>{description}</TextRegular2>
      </View>
    ))}
  </View>
);

interface TestAccount extends Credentials {
  description: string;
}

/**
 * Ignores case, so "Zoe" doesn't come before "adam" merely for its capital.
 */
const byUsername = (a: TestAccount, b: TestAccount) =>
  a.username.toLowerCase().localeCompare(b.username.toLowerCase());

/** For developers: another environment, and the accounts to try it with. */
export function LoginOptions() {
  const dispatch = useDispatch();
  // The array makes both hooks run on each render. Joined with ||, the second would be skipped
  // once the first is true, and React needs the same hooks in the same order.
  const isDisabled = [useSelector(getIsLoggedIn), useSelector(getIsLoggingIn)].some(Boolean);
  const selectedEnvironmentKey = useSelector(getEnvironmentKey);
  // An environment without settings or without accounts gives an empty list.
  const { testAccounts = [] } = (getEnv() ?? {}) as { testAccounts?: TestAccount[] };

  const selectEnvironment = (title: string) => {
    // The settings are spread after the title, so a setting called "environment" would win over
    // it.
    dispatch(changeEnv({ environment: title, ...getEnv(title) }));
    CookieStore.set("environment", title);
  };
  return (
    <View style={styles.lists}>
      <OptionList
        title="Environments"
        entries={environments.map(({ title, settings }) => ({
          key: title,
          label: title,
          description: String(settings().api ?? ""),
          payload: title,
        }))}
        selectedKey={selectedEnvironmentKey}
        isDisabled={isDisabled}
        onSelect={selectEnvironment}
      />
      <OptionList
        title="Test accounts"
        entries={testAccounts.toSorted(byUsername).map(({ username, password, description }) => ({
          key: username,
          label: username,
          description,
          payload: { username, password },
        }))}
        isDisabled={isDisabled}
        onSelect={(credentials) => dispatch(attemptLogIn(credentials))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  lists: { gap: size.ss7, marginTop: size.ss9 },
  entry: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: size.ss4 },
});
