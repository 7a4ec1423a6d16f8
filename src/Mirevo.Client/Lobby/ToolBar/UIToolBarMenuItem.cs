/*
 * Draws one entry of the tool bar's menu, sizes it to its name and animates its highlight.
 * UIToolBar hands it data through InitUI and adds up the returned widths to size the menu; Refresh
 * repeats the layout with the same data when names or red points change. FadeIn and FadeOut run
 * through _tweenTrigger, with _isPlayFadeIn and _isPlayFadeOut marking the running one until
 * EndFadeIn or EndFadeOut clears it. While either is set, isPlay blocks clicks on the whole menu.
 */
namespace Mirevo.Client.Lobby;

/// <summary>An entry in the tool bar's menu. The selected one is highlighted and also shows its icon.</summary>
public class UIToolBarMenuItem : Component
{
    /// <summary>Space next to the name.</summary>
    const float AdditionalWidthOnSelected = 104, ItemGap = 40;
    const float LeastWidth = 92, HeightOnSelected = 78, Height = 72;
    const float NameOnSelected = 34, NameBelow = -20;
    /// <summary>
    /// All items share this key, so the click interval is for the menu rather than for one entry.
    /// </summary>
    const string OperationCD = "UIToolBarMenuItemCD";
    const float ClickInterval = 400;
    const string In = "FadeIn", Out = "FadeOut";

    static readonly Color _chosenColor = new(28 / 255f, 29 / 255f, 42 / 255f), _plainColor = Color.White;

    DefTweenTrigger _tweenTrigger;
    Action<DropContex>? _onClick;
    [Authored] ScrollText _scrollText;
    RectNode _rectTxtName;
    [Authored] Image _imgIcon, _imgIconPlain;
    [Authored] Node _goRedpoint, _imgTweenBg;
    /// <summary>
    /// At most one is true, as each fade stops the other before it starts.
    /// </summary>
    bool _isPlayFadeIn, _isPlayFadeOut;

    public DropContex? menuItemData { get; private set; }

    /// <summary>Whether it is being animated.</summary>
    public bool isPlay => _isPlayFadeIn || _isPlayFadeOut;

    /// <returns>Its width.</returns>
    public float InitUI(DropContex data, Action<DropContex> onClick)
    {
        (menuItemData, _onClick) = (data, onClick);
        _scrollText.SetColor(data.isChoose ? _chosenColor : _plainColor);
        _imgIcon.SetSpriteDynamic(data.icon);
        _imgIconPlain.SetSpriteDynamic(data.icon);
        return Refresh();
    }

    /// <inheritdoc cref="InitUI"/>
    public float Refresh()
    {
        // Without data the item adds nothing to the menu's width.
        if (menuItemData is not { } data)
            return 0;
        _goRedpoint.SetActive(HasNews(data.uiName));
        _scrollText.SetText(NameOf(data.uiName));
        _scrollText.Focus(data.isChoose);
        _imgIconPlain.Node.SetActive(!data.isChoose);
        var name = _scrollText.PreferredWidth;
        // A name 100 wide gives 204 when chosen and 140 when not; a plain name 40 wide gives 80,
        // raised to 92.
        var width = data.isChoose ? name + AdditionalWidthOnSelected : Math.Max(name + ItemGap, LeastWidth);
        var size = new Vector2(width, data.isChoose ? HeightOnSelected : Height);
        RectNode.SetSize(size);
        var element = Node.GetOrAdd<LayoutElement>();
        (element.PreferredWidth, element.PreferredHeight) = (size.X, size.Y);
        _rectTxtName.AnchoredPosition = data.isChoose ? new Vector2(NameOnSelected, 0) : new Vector2(0, NameBelow);
        return width;
    }

    public void FadeIn()
    {
        if (_isPlayFadeIn)
            return;
        Stop(Out, ref _isPlayFadeOut, complete: true);
        _isPlayFadeIn = true;
        // Comes after Stop, because ending a fade-out turns the light off.
        ShowLight(true);
        _tweenTrigger.OnTriggerMT(In, EndFadeIn);
    }

    public void FadeOut()
    {
        if (_isPlayFadeOut)
            return;
        Stop(In, ref _isPlayFadeIn, complete: true);
        _isPlayFadeOut = true;
        // Only the icon goes at once; the background stays for the animation until EndFadeOut
        // hides both.
        _imgIcon.Node.SetActive(false);
        _tweenTrigger.OnTriggerMT(Out, EndFadeOut);
    }

    /// <summary>Stops the animation and shows the normal state.</summary>
    public void ResetTween()
    {
        ShowLight(false);
        Stop(In, ref _isPlayFadeIn, complete: false);
        Stop(Out, ref _isPlayFadeOut, complete: false);
    }

    public void Click()
    {
        // The cooldown is asked last, so a click refused for another reason doesn't reach it.
        if (_onClick != null && menuItemData is { isChoose: false } data && !isPlay && Util.OperateCD.IsOperate(OperationCD, ClickInterval))
            _onClick(data);
    }

    protected override void HookWake()
    {
        _tweenTrigger = Get<DefTweenTrigger>()!;
        _rectTxtName = _scrollText.RectNode;
        ResetTween();
    }

    /// <summary>Finishes an animation that was interrupted when the bar was hidden.</summary>
    protected override void HookEnable()
    {
        // A flag left set would keep isPlay true and block every click in the menu, so the end
        // state is applied here.
        if (_isPlayFadeIn)
            EndFadeIn();
        if (_isPlayFadeOut)
            EndFadeOut();
    }

    /// <summary>
    /// Pages not listed here never show a red point.
    /// </summary>
    static bool HasNews(string page) => page switch
    {
        nameof(UIHallInventory) => BagDataMgr.Instance.GetAllNewGetGoodsCnt() > 0,
        nameof(UIHallActivity) => ActivityManager.Instance.GetActivityRedPoint,
        nameof(UIHallTournament) => TournamentMgr.Instance.GetOneGameRemindInfo() != null, // its match waits for the player
        _ => false,
    };

    static string NameOf(string page) => page switch
    {
        nameof(UIHallMain) => Localization.GetText("CityHallMain"),
        nameof(UIHallInventory) => Localization.GetText("CityBag"),
        nameof(UIHallMall) => Localization.GetText("CityStore"),
        nameof(UIHallActivity) => Localization.GetText("CityActivities"),
        nameof(UIHallTournament) => Localization.GetText("Tournament_Championship_UITitle"),
        nameof(UIHallSeason) => SeasonName.Now,
        _ => "",
    };

    /// <summary>
    /// Kill runs only for a playing animation; the flag is cleared after it either way.
    /// </summary>
    void Stop(string state, ref bool isPlaying, bool complete)
    {
        if (isPlaying)
            _tweenTrigger.Kill(state, complete);
        isPlaying = false;
    }

    void EndFadeIn()
    {
        _isPlayFadeIn = false;
        _imgIcon.Node.SetActive(true);
    }

    void EndFadeOut()
    {
        _isPlayFadeOut = false;
        ShowLight(false);
    }

    void ShowLight(bool show)
    {
        _imgIcon.Node.SetActive(show);
        _imgTweenBg.SetActive(show);
    }
}
