namespace Mirevo.Client.Battle;

/// <summary>Chooses the mode for which the book recommends line-ups.</summary>
[Until(Stay.Login), ResourceConfig("UI/Templates/Hall/PicBook/UIPicChoosePanel")]
public class UIPicChoosePanel : UIMenu<UIPicChoosePanel>
{
    const int ButtonsPerRow = 3;

    /// <summary>Pattern of a mode.</summary>
    public UIPicChooseBtn UIPicChooseBtn;

    readonly List<UIPicChooseBtn> _buttons = [];
    Action<PVPMODE>? _actionClick;
    PVPMODE _curType;

    static List<PVPMODE> Modes => GlobalConfig.Instance.LineUpModeCfg;

    /// <param name="type">The mode chosen now.</param>
    /// <param name="ActionClick">Gets the new one.</param>
    public static void OpenUI(PVPMODE type, Action<PVPMODE> ActionClick)
    {
        ShowPopup();
        Instance?.InitUI(type, ActionClick);
    }

    public void InitUI(PVPMODE type, Action<PVPMODE> ActionClick)
    {
        _actionClick = ActionClick;
        ShowBtn(type);
    }

    public void ShowBtn(PVPMODE type)
    {
        _curType = type;
        var place = 0;
        _buttons.ShowFor(Modes, UIPicChooseBtn, UIPicChooseBtn.Node.Parent!, (button, mode) =>
            button.InitUI(mode, mode == type, ShowBtn, isEnd: ++place % ButtonsPerRow == 0 || place == Modes.Count));
    }

    public void OnRestClick() => ShowBtn(Modes.FirstOrDefault());

    public void OnSureClick()
    {
        var (choose, mode) = (_actionClick, _curType);
        Close();
        choose?.Invoke(mode);
    }

    protected override void OnInitialize() => UIPicChooseBtn.Node.SetActive(false);
}
