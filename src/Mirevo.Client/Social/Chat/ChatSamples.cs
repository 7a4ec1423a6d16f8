namespace Mirevo.Client.Social;

sealed class ChatSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIChat)] = static () =>
        {
            foreach (var (speaker, words, emote) in new[] { ("Bramblewick", Text("ShortCutChat1"), 0u), (SelfPlayerInfo.UserId, Text("ShortCutChat2"), 0u), ("Pearlgrumble", LongText, 0u), ("Pearlgrumble", "", 14001u), ("Pearlgrumble", NamesInAllQualities, 0u) })
                ChatMgr.Instance.AddBattleMsgData(new CSNtfPvpChat { Id = speaker, UserName = speaker, Content = words, Emotion = emote, Index = ChatMgr.NoPlayer, HeadPic = 1 });
            UIChat.ShowPopup();
        },
    };

    static string NamesInAllQualities => CampLine.Write(Enumerable.Range(0, 6).Select(static quality =>
        new BattleChatCampInfo(CampMsgType.Text, $"Name{quality}", UIBattleHelper.GetQualityHexColorRichText((uint)quality))));
}
