namespace Mirevo.Client.Lobby;

/// <summary>The advert of one kind of cup: the layout is its own.</summary>
public class TournamentAdsObject : UILink
{
    [Optional] public Text? TournamentNameText;
    [Optional] public Button? DetailsBtn;
}
