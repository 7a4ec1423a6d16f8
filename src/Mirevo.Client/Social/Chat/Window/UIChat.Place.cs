namespace Mirevo.Client.Social;

public partial class UIChat
{
    const float LobbyWidth = 860, WidestTab = 150, BesideTabs = 70, BesideLobbyTabs = 126, TabGap = 6;

    public RectNode frame, InputPlace;

    /// <summary>Darkens the lobby. The match stays in sight.</summary>
    public Node Mask;

    void Arrange()
    {
        Mask.SetActive(!OnlineState.InMatch);
        if (OnlineState.InMatch)
            return;
        var more = LobbyWidth - frame.Rect.Width;
        frame.SetSize(Axis.Horizontal, LobbyWidth);
        InputPlace.Get<LayoutElement>()!.PreferredWidth += more;
    }

    /// <summary>As many tabs as there are channels now share the upper edge.</summary>
    void ShowTabs()
    {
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
        ShowInput();
    }
}
