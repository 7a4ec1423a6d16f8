namespace Mirevo.Client.App;

/// <summary>What the player shows to others: portrait, frame, board and avatar.</summary>
public partial class PlayerInfo
{
    const uint DefaultBubble = 16500;

    /// <summary>Items by <see cref="ITEMTYPE"/>.</summary>
    public IDictionary<uint, uint> curShowItems = new Dictionary<uint, uint>();

    public uint headIconId { get => GetShowItem(ITEMTYPE.HeadPic); set => SetShowItem(ITEMTYPE.HeadPic, value); }

    public uint HeadPicFrame { get => GetShowItem(ITEMTYPE.HeadPicFrame); set => SetShowItem(ITEMTYPE.HeadPicFrame, value); }

    public uint DanmakuId { get => GetShowItem(ITEMTYPE.ChatDanmaku); set => SetShowItem(ITEMTYPE.ChatDanmaku, value); }

    public uint PendantId { get => GetShowItem(ITEMTYPE.HeadPicPendant); set => SetShowItem(ITEMTYPE.HeadPicPendant, value); }

    /// <summary>Always the default: this package contains only one bubble.</summary>
    public uint BubbleId { get => DefaultBubble; set => SetShowItem(ITEMTYPE.ChatBubble, value); }

    /// <summary>The avatar and its outfit as the server has sent them. Null if it hasn't.</summary>
    internal CSDTChessPlayer? SentAvatar { get; private set; }

    public void SetShowItem(ITEMTYPE tp, uint id) => curShowItems[(uint)tp] = id;

    /// <summary>0 for none.</summary>
    public uint GetShowItem(ITEMTYPE tp) => curShowItems.TryGetValue((uint)tp, out var id) ? id : 0;
}
