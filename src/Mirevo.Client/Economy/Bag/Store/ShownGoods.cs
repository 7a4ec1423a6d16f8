/*
 * Keeps one entry per item type for what is on display, and copies some types into the player's
 * record. Show and Hide invoke the signal themselves, while Note leaves that to its caller. Show
 * and CopyToPlayer each have their own list of types that reach the record, so a change to one
 * does not carry over to the other.
 */
namespace Mirevo.Client.Economy;

/// <summary>Which goods of each type other players see.</summary>
/// <param name="changed">They see something else.</param>
sealed class ShownGoods(Signal changed)
{
    readonly Dictionary<ITEMTYPE, GoodsIds> _shown = [];

    public GoodsIds? this[ITEMTYPE type] => _shown.GetValueOrDefault(type);

    /// <summary>Also changes the player's record.</summary>
    public void Show(ITEMTYPE type, uint id, string instanceId = "")
    {
        // Showing the same goods again ends here, without touching the record or the signal.
        if (_shown.TryGetValue(type, out var shown) && shown.IsEqual(id, instanceId))
            return;
        _shown[type] = new GoodsIds(id, instanceId);
        var player = SelfPlayerInfo.PlayerInfo;
        if (type is ITEMTYPE.Scene or ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame or ITEMTYPE.ChessEffects or ITEMTYPE.ChatBubble)
            player.SetShowItem(type, id);
        if (type is ITEMTYPE.Scene or ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame)
            player.NotifyChange();
        changed.Invoke();
    }

    public void Hide(ITEMTYPE type)
    {
        _shown.Remove(type);
        if (type == ITEMTYPE.HeadPicFrame)
        {
            // The frame is the one type that is also reset in the record; for others, hiding drops
            // just the entry.
            SelfPlayerInfo.PlayerInfo.HeadPicFrame = 0;
            SelfPlayerInfo.PlayerInfo.NotifyChange();
        }
        changed.Invoke();
    }

    /// <summary>Takes over what the server has chosen. The caller tells the others.</summary>
    public void Note(ITEMTYPE type, uint id)
    {
        _shown[type] = new GoodsIds(id);
        CopyToPlayer(type, id);
    }

    public void Clear() => _shown.Clear();

    public static void CopyToPlayer(ITEMTYPE type, uint id)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        if (type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene or ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame)
            player.SetShowItem(type, id);
        if (type is ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame)
            player.NotifyChange();
    }
}
