namespace Mirevo.Client.App;

/// <summary>A player's picture in its frame.</summary>
[ResourceConfig("UI/Templates/Hall/MainPlayer/UIHeadBoxItem")]
public class UIHeadBoxItem : UILink
{
    const string UnknownHead = "headicon_113";

    [Authored] Image _headIcon, _headBox, _headBack;
    Action? _action;

    /// <summary>Of the picture from the web that is shown or on its way.</summary>
    string _imgUrl = "";

    /// <summary>The player shown last.</summary>
    public PlayerInfo? HoldPlayerInfo { get; private set; }

    /// <summary>The picture in a place. Takes one from the pool the first time.</summary>
    public static UIHeadBoxItem? ShowAt(ref UIHeadBoxItem? head, Node place, float size = 1)
    {
        if (head == null && (head = SceneObjectPoolMgr.Alloc<UIHeadBoxItem>()) is { } made)
        {
            made.Node.ResetTransfrom(place);
            made.Node.LocalScale = new Vector3(size, size, 1);
        }
        return head;
    }

    public void OnClick() => _action?.Invoke();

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
        (_action, _imgUrl) = (onClick, "");
        _headIcon.SetSpriteDynamic(IconOf(headIconId) ?? UnknownHead);
        var frame = headPicFrame == 0 ? null : IconOf(headPicFrame);
        _headBox.Node.SetActive(frame != null);
        _headBack.Enabled = frame == null;
        if (frame != null)
            _headBox.SetSpriteDynamic(frame);
    }

    /// <summary>A picture of the web in place of a player's.</summary>
    public void InitUIByURL(string imgUrl, Action? action)
    {
        InitUI(0, 0, action);
        _imgUrl = imgUrl;
        if (imgUrl.StartsWith("http", StringComparison.OrdinalIgnoreCase))
            Show(PicDownloadMgr.Instance.GetUrlSprite(imgUrl, NetPictures.FileOfUrl(imgUrl), bAddReq: true, Show));

        void Show(Sprite? picture)
        {
            if (picture != null && !IsDestroyed && _imgUrl == imgUrl) // the box may show somebody else by now
                _headIcon.Sprite = picture;
        }
    }

    public void Clear()
    {
        (_action, _imgUrl) = (null, "");
        _headIcon.SetSpriteDynamic("");
        _headBox.SetSpriteDynamic("");
    }

    static string? IconOf(uint goodsId) => CfgDataMgr.Instance.GetItemBaseData(goodsId)?.Icon is { Length: > 0 } icon ? icon : null;
}
