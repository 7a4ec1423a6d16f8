namespace Mirevo.Client.Social;

/// <summary>The player's quick phrases, and the choice of others.</summary>
public class ShortCutChatMgr : Singleton<ShortCutChatMgr>, IPlayerData
{
    public const int SIItemCount = 10;

    /// <summary>Tells the server that the player wants no phrase there.</summary>
    const int EmptyPlace = -1;

    /// <summary>As the server keeps them.</summary>
    public readonly List<ChatItemData> ServerSIItems = [];

    /// <summary>The same until the player changes some of them.</summary>
    public readonly List<ChatItemData> Chosen = [];

    public readonly Signal Changed = new();

    public bool IsChanged => !Chosen.SequenceEqual(ServerSIItems);

    /// <summary>All that have a text.</summary>
    public static IEnumerable<ChatItemData> AllPhrases =>
        Enumerable.Range(0, int.MaxValue).Select(static index => new ChatItemData(index)).TakeWhile(static phrase => phrase.HasText);

    public void Login(CSRspLogin reply) => Take(reply.FastChatList);

    public void Logout()
    {
        ServerSIItems.Clear();
        Chosen.Clear();
    }

    /// <summary>Takes a phrase in, or out again.</summary>
    public void Toggle(ChatItemData phrase)
    {
        if (Chosen.Remove(phrase))
            Changed.Invoke();
        else if (Chosen.Count == SIItemCount)
            UIPopupTips.ShowLocalized("ShortCutChat_Full");
        else
        {
            Chosen.Add(phrase);
            Changed.Invoke();
        }
    }

    public void SetDefault()
    {
        Chosen.Clear();
        Chosen.AddRange(AllPhrases.Take(SIItemCount));
        SendMsg("ShortCutChat_Default");
    }

    public void OnCancel(bool showTips)
    {
        Chosen.Clear();
        Chosen.AddRange(ServerSIItems);
        Changed.Invoke();
        if (showTips)
            UIPopupTips.ShowLocalized("ShortCutChat_ChangeCancel");
    }

    /// <param name="told">Key of what the player reads once they are saved.</param>
    public void SendMsg(string told = "ShortCutChat_ChangeSuccess") => Hall.Ask(new CSReqPresetFastChat
    {
        ChatIds = { Chosen.Select(static phrase => phrase.index).Concat(Enumerable.Repeat(EmptyPlace, SIItemCount - Chosen.Count)) },
    }, (CSRspPresetFastChat kept) =>
    {
        Take(kept.ChatIds);
        UIPopupTips.ShowLocalized(told);
    }, refused: static _ => UIPopupTips.ShowLocalized("ShortCutChat_ChangeFail"));

    /// <summary>Places that the player never chose get the first phrases that are left.</summary>
    void Take(IList<int> places)
    {
        ServerSIItems.Clear();
        ServerSIItems.AddRange(places.Take(SIItemCount).Where(static index => index > EmptyPlace).Distinct()
            .Select(static index => new ChatItemData(index)));
        ServerSIItems.AddRange(AllPhrases.Except(ServerSIItems).Take(SIItemCount - places.Count).ToList());
        OnCancel(showTips: false);
    }
}
