namespace Mirevo.Client.Battle;

/// <summary>A single page of the picture book, for windows that lead to it.</summary>
[Until(Stay.Page), ResourceConfig("UI/Templates/Hall/PicBook/UIHallPicBook2")]
public class UIHallPicBook2 : UIMenu<UIHallPicBook2>, IScreen<UIHallPicBook2>
{
    public Node Panle;

    AttachPages _pages;

    /// <param name="arg">Number of the page; the heroes without one.</param>
    public static void OpenUI(object? arg = null)
    {
        HallPicBookState2.Enter(arg is uint and not 0 ? arg : AttachTab.UIPicBookHero);
        ActivityManager.Instance.SkipInterface(nameof(UIHallPicBook), 0); // for tasks it is the same book
    }

    public static void ShowUI(object? arg = null)
    {
        ShowPopup();
        if (Instance?._pages.Turn(arg is uint tab ? tab : AttachTab.UIPicBookHero, out var isNew) is { } page && isNew)
            page.InitUI();
    }

    public void OnBtnClose()
    {
        HallPicBookState2.GoBack();
        Close();
    }

    protected override void OnInitialize() => _pages = new AttachPages(Panle);

    protected override void OnVisable() => When(BackKey.Pressed, OnBtnClose);
}

public class HallPicBookState2 : ScreenState<HallPicBookState2, UIHallPicBook2>;
