namespace Mirevo.Client.Lobby;

/// <summary>A round of a cup, and what the player has done there.</summary>
public class UIRoundProgressItem : UILink
{
    public Text NumText, NameText, StateText;
    public Node Current, Slider;

    public void Show(TournamentPackInfo cup, TournamentRoundPackInfo round)
    {
        var (status, division) = (cup.StatusInfo, cup.GetClassPackInfoById(round.BelongClass)!);
        var number = division.GetRoundNumByRoundId(round.RoundData.TournamentRoundId);
        var isCurrent = status.CurRoundInfo == round;
        NumText.Content = $"{number}";
        NameText.Content = round.Name;
        Slider.SetActive(number > 1);
        Current.SetActive(isCurrent && !status.OutState && !status.IsFinishLastRound);
        StateText.Content = status.RoundRankInfo.TryGetValue(round.RoundData.TournamentRoundId, out var place)
            ? Localization.GetText("Tournament_Championship_Round_UITips_End_TipsContent", place)
            : !status.IsEnroll || status.OutState ? ""
            : Localization.GetText($"Tournament_Championship_Round_UITips_{(isCurrent ? "Running" : "Notice")}_TipsContent");
    }
}
