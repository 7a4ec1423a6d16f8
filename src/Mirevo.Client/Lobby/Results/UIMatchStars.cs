/*
 * Animates the pass bar after a match. Run is a coroutine for the caller to start: it writes the
 * texts, works back to level and stars before the match, then adds the gain over RunTime. Draw
 * shows each point on the way, and ShareOf turns level and stars into a part of the bar.
 */
using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>What a match gave to the pass: the bar runs from where it stood before, through all levels gained.</summary>
public class UIMatchStars : Component
{
    const float RunTime = 1.5f;

    /// <summary>The bar, and over it the part that was there before the match.</summary>
    public Image imgProcessBPChg, imgProcessBPOri;
    public Text txtCurBPLv, txtBPAdd, txtWeeklyBP, txtExtraBP;
    public Node goExtraBP;

    /// <summary>Shows nothing between seasons.</summary>
    public IEnumerator Run(CSNtfPvpStatus status)
    {
        var pass = BattlePassportMgr.Instance;
        Node.SetActive(status.ChangeStar > 0 && pass.Period != 0);
        if (!Node.ActiveSelf)
            yield break;
        // Splits the gain without going below 0: 120 stars with 20 extra give 100 normal and
        // "+20%". If all are extra, normal is 0, the percentage is hidden, and Math.Max prevents a
        // division by 0.
        var normal = status.ChangeStar - Math.Min(status.ExtraStar, status.ChangeStar);
        goExtraBP.SetActive(status.ExtraStar > 0 && normal > 0);
        txtExtraBP.Content = $"+{100 * status.ExtraStar / Math.Max(1, normal)}%";
        txtBPAdd.Content = Localization.GetText("LvUp_4",
            new Markup(status.ExtraStar > 0 ? $"{normal:N0} (<color=#ffa10c>+{status.ExtraStar:N0}</color>)" : $"{normal:N0}"));
        txtWeeklyBP.Content = Localization.GetText("LvUp_3", status.WeekStar, pass.WeekSraeLimir);

        var (level, stars) = pass.GetPassportStartData(status.PassportLevel, status.CurrencyStar, status.ChangeStar);
        // A running total lets the loop add stars simply, and GetPassportLvByStar finds the level
        // again for each frame.
        var start = pass.GetPassportStarByLv(level, stars, isSelf: false);
        imgProcessBPOri.FillAmount = ShareOf((level, stars));
        // Halfway, at .75 of 1.5 seconds, 60 of 120 stars have been added.
        for (var past = 0f; past < RunTime; past += Time.Delta)
        {
            Draw(pass.GetPassportLvByStar(start + (uint)(status.ChangeStar * past / RunTime)), level);
            yield return null;
        }
        // The loop stops short of the full gain, so the final state is drawn from the status
        // itself.
        Draw((status.PassportLevel, status.CurrencyStar), level);
    }

    void Draw((uint Level, uint Stars) at, uint firstLevel)
    {
        txtCurBPLv.Content = Localization.GetText("LvUp_5", at.Level);
        // On a new level the bar starts over, so the part from before the match no longer belongs
        // in it and is emptied.
        imgProcessBPChg.FillAmount = ShareOf(at);
        if (at.Level != firstLevel)
            imgProcessBPOri.FillAmount = 0;
    }

    static float ShareOf((uint Level, uint Stars) at)
    {
        var pass = BattlePassportMgr.Instance;
        // The last level is full. Otherwise the next level's BattleStar is the length, so 30 stars
        // of 120 fill .25; a missing or zero length counts as 1.
        return at.Level >= pass.MaxLv ? 1 : (float)at.Stars / Math.Max(1, pass.GetBPLvData(at.Level + 1)?.BaseData.BattleStar ?? 1);
    }
}
