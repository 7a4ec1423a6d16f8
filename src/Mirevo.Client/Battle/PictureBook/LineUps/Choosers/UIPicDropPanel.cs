namespace Mirevo.Client.Battle;

/// <summary>Lists beside each other, below the button that opens them.</summary>
[Until(Stay.Login), ResourceConfig("UI/Templates/Hall/PicBook/UIPicDropPanel")]
public class UIPicDropPanel : UIClosableMenu<UIPicDropPanel>
{
    const float Gap = 6;

    /// <summary>Pattern of an entry.</summary>
    public UIPicDropBtn UIPicDrodBtn;
    public RectNode Content, ScrollView;

    readonly List<UIPicDropBtn> _buttons = [];
    RectNode _opener;
    Action<uint>? _attachClick;
    Action? _closed;

    /// <param name="rectTransform">The list opens below it.</param>
    /// <param name="curTab">The list that is open.</param>
    /// <param name="attachClick">Gets the chosen one.</param>
    /// <param name="closed">With a choice or without.</param>
    public static void OpenUI(RectNode rectTransform, uint curTab, IReadOnlyList<uint> listTab, Action<uint> attachClick,
        Action? closed = null)
    {
        CreateInstance(rectTransform);
        Instance?.InitUI(rectTransform, curTab, listTab, attachClick, closed);
    }

    public void InitUI(RectNode rectTransform, uint curTab, IReadOnlyList<uint> listTab, Action<uint> attachClick, Action? closed)
    {
        (_opener, _attachClick, _closed) = (rectTransform, attachClick, closed);
        RectNode.AnchoredPosition = new Vector2(0, -Gap);
        _buttons.ShowFor(listTab, UIPicDrodBtn, Content, (button, tab) => button.InitUI(tab, tab == curTab, OnDropClick));
    }

    public void OnDropClick(uint tab)
    {
        var chosen = _attachClick;
        Close();
        chosen?.Invoke(tab);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        UIPicDrodBtn.Node.SetActive(false);
    }

    protected override void OnUninitialize() => _closed?.Invoke();

    /// <summary>A press on the opener closes the list by itself.</summary>
    protected override void HookLateUpdate()
    {
        if (PressOutside.Of(ScrollView, _opener))
            Close();
    }
}
