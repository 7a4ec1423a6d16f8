namespace Mirevo.Client.Lobby;

public partial class UIChat
{
    const float LobbyWidth = 860, WidestTab = 150, BesideTabs = 70, BesideLobbyTabs = 126, TabGap = 6, BesideName = 24, BesideInput = 64;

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

    /// <summary>
    /// As many tabs as there are channels now share the upper edge. Where a name is too long for an equal share, each gets as much as its
    /// name needs, so that all have letters of one size.
    /// </summary>
    void ShowTabs()
    {
        TabTeamText.SetLocalizationText(TeamKey);
        var names = Array.ConvertAll(Tabs.Btns, static button => Utility.GetTextLength(button.Text!.Content, button.Text));
        var shown = names.Where((_, tab) => IsOpen(Views[tab].Channel)).ToList();
        var share = (frame.Rect.Width - (OnlineState.InMatch ? BesideTabs : BesideLobbyTabs)) / shown.Count - TabGap;
        var part = (share - BesideName) * shown.Count / shown.Sum();
        var isEqual = shown.Max() <= share - BesideName;
        for (var tab = 0; tab < Views.Length; tab++)
        {
            var (button, channel) = (Tabs.Btns[tab].Node, Views[tab].Channel);
            button.SetActive(IsOpen(channel));
            button.GetOrAdd<LayoutElement>().PreferredWidth = isEqual ? Math.Min(WidestTab, share) : BesideName + names[tab] * part;
            RedObjs[tab].SetActive(Views[tab] != _view && Chat.GetRedPointState(channel));
        }
        if (_view != null && !IsOpen(_view.Channel))
            SwitchView(NextChannel());
        ShowObstacle();
    }
}
