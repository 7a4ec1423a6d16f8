/*
 * Shows the local player's current tier, the progress to the next one and the season's best.
 * InitUI leaves the card as it was if no tier is found.
 */
namespace Mirevo.Client.Economy;

/// <summary>The player's rank in one kind of ranked match, and the way to the next.</summary>
public class UISeasonInfo : UILink
{
    public Image picCup, silderMMr;
    public Text textMode, textCup, textMMr, textBest;

    /// <summary>Behind the rank's picture, one for each step of a class.</summary>
    public Node[] Effects = [];

    public static void ShowTiers() => UIHallSeasonCup.OpneUI();

    public void InitUI(SeasonArchivesData season, PVPMODE mode)
    {
        DoInitIfDont();
        var (cups, score) = (CupDataMgr.Instance, SelfPlayerInfo.PlayerInfo.GetMMRByPvpMode(mode));
        if (cups.GetCupDataByScore(score) is not { } cup || season.GetMaxCupDataByMode(mode) is not { } best)
            return;
        // For the highest tier the id after it is unknown, so the lookup returns that same tier
        // and needed becomes 0.
        var next = cups.GetCupDataByCupID(cup.Cup + 1)!;
        // Math.Min keeps the unsigned subtraction from wrapping when the score is below the lowest
        // tier. With a score of 1230 and tiers at 1200 and 1300, reached is 30, needed 100 and the
        // bar 0.3.
        var (reached, needed) = (score - Math.Min(score, cup.Score), next.Score - cup.Score);
        textMode.Content = CfgDataMgr.Instance.GetModeName(mode);
        picCup.SetSpriteDynamic(cup.Icon);
        // The icon name's last digit picks the effect: a name ending in 3 lights Effects[2].
        for (var i = 0; i < Effects.Length; i++)
            Effects[i].SetActive(cup.Icon.EndsWith((char)('1' + i)));
        textCup.Content = Localization.GetCfgText(cup.Name);
        textMMr.Content = needed == 0
            ? Localization.GetText("SeasonPlay_39", reached) : Localization.GetText("SeasonPlay_40", reached, needed);
        silderMMr.FillAmount = needed == 0 ? 0 : (float)reached / needed;
        textBest.Content = Localization.GetText("Season_Best", Localization.GetCfgText(best.Name));
    }
}
