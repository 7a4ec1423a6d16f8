/*
 * Fills one card with a player's figures for a season and a mode. Init takes the counts and the
 * best tier from the given SeasonArchivesData and overwrites the texts on every call, so
 * UIArchivesControl can fill the same card again.
 */
using System.Globalization;

namespace Mirevo.Client.Economy;

/// <summary>A player's figures of a season in one kind of ranked match.</summary>
public class UISeasonArchives : UILink
{
    public Text modeText, textQualifying, textCupName, textAverageRank, textEatChicken, textEatChickenValue, textRank3, textRank3Value;
    public Image picCup;

    /// <summary>Places among the first three, which teams don't have.</summary>
    public Node textRank3Obj;

    public void Init(SeasonArchivesData season, PVPMODE mode)
    {
        DoInitIfDont();
        var (figures, cup, isTeam) =
            (season.GetRankSeasonDataByMode(mode), season.GetMaxCupDataByMode(mode), mode == PVPMODE.TeamBattleRank);
        modeText.Content = CfgDataMgr.Instance.GetModeName(mode);
        textQualifying.Content = $"{figures.CompetitionCnt}";
        textCupName.Content = Localization.GetCfgText(cup?.Name);
        picCup.SetSpriteDynamic(cup?.Icon);
        // AvgRank is in tenths: 34 is shown as 3.4, and 10f keeps the fraction that integer
        // division would drop. Without matches there is no average, hence the dash.
        textAverageRank.Content = figures.CompetitionCnt == 0 ? "–"
            : (figures.AvgRank / 10f).ToString("0.0", CultureInfo.InvariantCulture);
        (textEatChicken.Content, textEatChickenValue.Content) = ($"{figures.MvpCount}", $"{figures.MvpProbability}%");
        (textRank3.Content, textRank3Value.Content) = ($"{figures.Top3Count}", $"{figures.Top3Probability}%");
        textRank3Obj.SetActive(!isTeam);
    }
}
