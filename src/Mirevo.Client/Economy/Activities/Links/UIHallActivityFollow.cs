namespace Mirevo.Client.Economy;

/// <summary>The game's pages elsewhere, which players can follow. The edition says which there are.</summary>
[ResourceConfig("UI/Templates/Hall/Activity/UIHallActivityFollow")]
[Until(Stay.Screen)]
public class UIHallActivityFollow : UIClosableMenu<UIHallActivityFollow>
{
    public FollowButton Button;
    public Node Content;

    readonly List<FollowButton> _buttons = [];

    static List<ChannelFollowConfig> Pages =>
        GlobalConfig.Instance.GetChannelConfig()?.FollowCfgs.FindAll(static page => page.Url != "" && IsForPlayer(page.FollowType)) ?? [];

    public static void OpenUI(object? arg = null)
    {
        if (Pages.Count > 0)
            CreateInstance();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        _buttons.ShowFor(Pages, Button, Content, static (button, page) => button.Show(page));
    }

    /// <summary>Of the messengers, only the one with which the player came.</summary>
    static bool IsForPlayer(FollowType type) =>
        type is not (FollowType.Parlo or FollowType.Cr) || OrskParam.CurrentType == 0 || OrskParam.CurrentType == (int)type;
}

public class FollowButton : Component
{
    public Text Label;

    ChannelFollowConfig? _page;

    public void Show(ChannelFollowConfig page)
    {
        _page = page;
        Label.Content = Localization.GetText($"Event_Follow_{(int)page.FollowType}");
    }

    /// <summary>That can be a task, so the server is told.</summary>
    public void Follow()
    {
        AppUtil.OpenUrl(_page?.Url, 0);
        ActivityManager.Instance.SkipInterface(AttachTab.UIHallActivityFollow, 0);
    }
}
