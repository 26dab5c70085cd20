import { useNavigation, useRoute } from "@react-navigation/native";
import { useRef, useState } from "react";
import { ImageBackground, ScrollView, StyleSheet } from "react-native";
import { KeyboardPadding } from "@/components/frames/KeyboardPadding";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { CoreInput } from "@/componentsCore/inputs/CoreInput";
import { closeRoute } from "@/routes/navigationService";
import { useParams } from "@/routes/useParams";
import { noTr, staticTr, t } from "@/translation/tr";
import { addFriendMutation } from "../../addFriendMutation";
import { ShareGrid } from "../../share/ShareGrid";
import { useAddFriendShareInfo } from "../../share/useFriendLinkShareInfo";
import { useTrackShareOpened } from "../../share/useTrackShareOpened";

const TAG_LENGTH = 8;
/** Tags use only letters and digits that are not easily confused. */
const isTag = (text: string) => /^[02689BCDGJLOPQRUVYZ]{8}$/.test(text);

type Arguments = Omit<Parameters<typeof addFriendMutation>[0], "onErrMsg" | "onPendingAddFriendChanged">;

/** Keeps the error text, which the screen shows at its field. */
const useAddFriendMutation = () => {
  const [addFriendErrMsg, setAddFriendErrMsg] = useState<string | null>(null);
  const [pendingAddFriend, setPendingAddFriend] = useState(false);
  const addFriend = (args: Arguments) =>
    addFriendMutation({
      ...args,
      onErrMsg: setAddFriendErrMsg,
      onPendingAddFriendChanged: setPendingAddFriend,
    });
  return { addFriend, addFriendErrMsg, setAddFriendErrMsg, pendingAddFriend };
};

const TagField = () => {
  const { key } = useRoute();
  const navigation = useNavigation();
  const [tag, setTag] = useState("");
  const [isInvalid, setIsInvalid] = useState(false);
  const { addFriend, addFriendErrMsg, setAddFriendErrMsg, pendingAddFriend } = useAddFriendMutation();

  const type = (text: string) => {
    setIsInvalid(false);
    setAddFriendErrMsg(null);
    // Profiles show a tag behind a "#", and people pass it on like that.
    setTag(text.replace("#", "").slice(0, TAG_LENGTH).toUpperCase());
  };
  const submit = () => {
    // A second tap while the screen is closing would add the friend again.
    if (!tag || pendingAddFriend || !navigation.isFocused()) return;
    if (!isTag(tag)) return setIsInvalid(true);
    void addFriend({
      aboutUserTag: tag,
      isAwaited: navigation.isFocused,
      onSuccess: () => closeRoute(key),
    });
  };
  const invalid = staticTr(
    t("Invalid {0} tag. Ask your friend to send their {1} tag to you.", { 0: noTr.ZINT, 1: noTr.ZINT }),
  );

  return (
    <CoreInput
      icon="hash"
      placeholder={staticTr(t("{PLIO}_TAG", { PLIO: noTr.PLIO.toUpperCase() }))}
      value={tag}
      onChangeText={type}
      trimSpaces
      autoCapitalize="characters"
      keyboardType="default"
      textContentType="none"
      autoComplete="off"
      autoCorrect={false}
      error={addFriendErrMsg ?? (isInvalid ? invalid : null)}
      onSubmit={submit}
      onSubmitEditing={submit}
      submitDisabled={!tag}
      submitInProgress={pendingAddFriend}
      disabled={pendingAddFriend}
    />
  );
};

/** The user sends their own link here, or types the friend's tag. */
export const AddFriendScreen = () => {
  const { source } = useParams("ADD_FRIEND");
  const shareInfo = useAddFriendShareInfo({ shareSource: source, generateShareOpenUuid: true });
  useTrackShareOpened(shareInfo);
  const page = useRef<ScrollView>(null);
  // On a small phone the keyboard would cover the field at the bottom, or the error text below it.
  const showField = () => page.current?.scrollToEnd();
  return (
    <ImageBackground source={nativeAssets.artMsgScreenBackground} style={styles.screen}>
      <KeyboardPadding style={styles.screen}>
        <ScrollView
          ref={page}
          onLayout={showField}
          onContentSizeChange={showField}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          <ShareGrid shareInfo={shareInfo} />
          <PlioText type="bodyBold" colorType="light" align="center" customStyle={styles.or}>
            {staticTr(t("or enter friend’s tag..."))}
          </PlioText>
          <TagField />
        </ScrollView>
      </KeyboardPadding>
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingTop: headerHeight + rel(16), paddingHorizontal: rel(16), paddingBottom: rel(16) },
  or: { marginTop: rel(48), marginBottom: rel(16) },
});
