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
        else
            UIPopupTips.ShowLocalized("Common_FuncLimit");
    }

    /// <summary>For a task. Here the pages themselves count, and on the publisher's platform its own site does.</summary>
    public static void Visit()
    {
        if (!OrskParam.IsOrskChannel && Pages.Count > 0)
        {
            OpenUI();
            return;
        }
        if (OrskParam.IsOrskChannel)
            UIHallSeason.OnMicroWeb();
        Count();
    }

    /// <summary>Tells the server, because that can be a task.</summary>
    internal static void Count() => ActivityManager.Instance.SkipInterface(AttachTab.UIHallActivityFollow, 0);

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

    public void Follow()
    {
        AppUtil.OpenUrl(_page?.Url, 0);
        UIHallActivityFollow.Count();
    }
}
