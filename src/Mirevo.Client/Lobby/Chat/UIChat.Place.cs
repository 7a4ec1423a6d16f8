namespace Mirevo.Client.Lobby;

public partial class UIChat
{
    const float LobbyWidth = 860, WidestTab = 150, BesideTabs = 70, BesideLobbyTabs = 126, TabGap = 6, BesideInput = 64;

    public RectNode frame, InputPlace;

    /// <summary>Darkens the lobby. The match stays in sight.</summary>
    public Node Mask;

    /// <summary>Leads to the emotes, bubbles and comments that the player has.</summary>
    public Node SkipButton;

    public Text TabTeamText;

    public void SkipGeneralSetting()
    {
        Close();
        UIHallBag.OpenUI(AttachTab.UIHallBagChat);
    }

    void Arrange()
    {
        Mask.SetActive(!OnlineState.InMatch);
        SkipButton.SetActive(!OnlineState.InMatch);
        if (OnlineState.InMatch)
            return;
        var more = LobbyWidth - frame.Rect.Width;
        frame.SetSize(Axis.Horizontal, LobbyWidth);
        InputPlace.Get<LayoutElement>()!.PreferredWidth += more - BesideInput;
    }

    /// <summary>As many tabs as there are channels now share the upper edge.</summary>
    void ShowTabs()
    {
        TabTeamText.SetLocalizationText(TeamKey);
        var shown = Views.Count(static view => IsOpen(view.Channel));
        var width = Math.Min(WidestTab, (frame.Rect.Width - (OnlineState.InMatch ? BesideTabs : BesideLobbyTabs)) / shown - TabGap);
        for (var tab = 0; tab < Views.Length; tab++)
        {
            var (button, channel) = (Tabs.Btns[tab].Node, Views[tab].Channel);
            button.SetActive(IsOpen(channel));
            button.GetOrAdd<LayoutElement>().PreferredWidth = width;
            RedObjs[tab].SetActive(Views[tab] != _view && Chat.GetRedPointState(channel));
        }
        if (_view != null && !IsOpen(_view.Channel))
            SwitchView(NextChannel());
        ShowObstacle();
    }
}
