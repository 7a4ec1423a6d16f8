namespace Mirevo.Client.App;

/// <summary>Who has made the game, and of what.</summary>
[ResourceConfig("UI/Templates/Hall/UIViewCredits"), AutoCreateSingleton]
[Until(Stay.Lobby)]
public class UIViewCredits : UIClosableMenu<UIViewCredits>
{
    /// <summary>Seconds until the logo stands in the middle.</summary>
    const float Length = 80;
    const float Pause = .5f;

    public ScrollView scrollRect;
    public RectNode contentTransform;
    public Text StaffText;

    float _begin;

    public static void OpenUI(object? arg = null) => ShowPopup();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        StaffText.Content = string.Join('\n', (CfgDataMgr.Instance.StaffInfo?.Staffs ?? []).Select(Localization.GetTextOrKey));
        _begin = (float)Time.Real + Pause;
    }

    /// <summary>By itself, until the player takes hold of it.</summary>
    protected override void HookUpdate()
    {
        var rest = contentTransform.Rect.Height - scrollRect.RectNode.Rect.Height;
        if (rest > 0 && Time.Real > _begin && !Input.IsHeld(MouseButton.Left) && scrollRect.VerticalPosition > 0)
            scrollRect.VerticalPosition = Math.Max(0, scrollRect.VerticalPosition - Time.Delta / Length);
    }
}
