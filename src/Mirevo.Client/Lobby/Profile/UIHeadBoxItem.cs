namespace Mirevo.Client.Lobby;

/// <summary>A player's picture in its frame.</summary>
public class UIHeadBoxItem : UILink
{
    const string UnknownHead = "headicon_113";

    Image? headIcon, headBox, headBack;
    Action? action;

    /// <summary>The player shown last.</summary>
    public PlayerInfo? HoldPlayerInfo { get; private set; }

    public override void Initialize()
    {
        (headIcon, headBox, headBack) = (Get<Image>("headIcon"), Get<Image>("headBox"), Get<Image>("headBack"));
        AddClickEvent("headIcon", () => action?.Invoke());
    }

    /// <param name="onClick">Null if it can't be pressed.</param>
    public void InitUI(PlayerInfo? info, Action? onClick)
    {
        HoldPlayerInfo = info;
        if (info != null)
            InitUI(info.headIconId, info.HeadPicFrame, onClick);
    }

    /// <param name="headPicFrame">0 for none.</param>
    public void InitUI(uint headIconId, uint headPicFrame, Action? onClick)
    {
        action = onClick;
        headIcon?.SetSpriteDynamic(IconOf(headIconId) ?? UnknownHead);
        var frame = headPicFrame == 0 ? null : IconOf(headPicFrame);
        headBox?.Node.SetActive(frame != null);
        if (headBack != null)
            headBack.Enabled = frame == null;
        if (frame != null)
            headBox?.SetSpriteDynamic(frame);
    }

    public void Clear()
    {
        action = null;
        headIcon?.SetSpriteDynamic("");
        headBox?.SetSpriteDynamic("");
    }

    static string? IconOf(uint goodsId) => CfgDataMgr.Instance.GetItemBaseData(goodsId)?.Icon is { Length: > 0 } icon ? icon : null;
}
