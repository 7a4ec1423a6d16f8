namespace Mirevo.Client.App;

/// <summary>Opens a window with rules when the button on the same node is pressed.</summary>
public class UITipsButton : Component
{
    /// <summary>Text keys. If there is no text for Content, the texts Content_0, Content_1 and so on are used.</summary>
    public string Title = "", Content = "";

    /// <summary>If false, clicks do nothing.</summary>
    public bool ShowDialog;

    public void OnClick()
    {
        if (!ShowDialog)
            return;
        var (title, content) = (Localization.GetText(Title), Localization.GetTextSimple(Content));
        if (content == "")
            UIPopupRules.ShowLocalized(title, Content);
        else
            UIPopupRules.Show(title, tips: Localization.GetText(Content));
    }

    protected override void HookWake() => Get<Button>()?.OnClick.Add(OnClick);
}
