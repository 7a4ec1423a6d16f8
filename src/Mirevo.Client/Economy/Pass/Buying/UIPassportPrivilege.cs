/*
 * Fills the list of benefits of one paid pass. SetCountent ticks the lines for levels, stars and
 * name if their value is above zero, and takes each text from a key that ends in the type of the
 * pass.
 */
namespace Mirevo.Client.Economy;

/// <summary>What a paid pass brings: levels, stars, awards and a look for the player's name.</summary>
public class UIPassportPrivilege : UILink
{
    const uint Percent = 100;

    public Text TxtUpgrade, TxtIntegral, TxtUnlock;
    public ScrollRoleText TxtNamePrivilege;

    /// <summary>The ticks of the lines.</summary>
    public Image GoUpgrade, GoGameIntegral, GoNamePrivilege;

    public void SetCountent(PassportData pass)
    {
        DoInitIfDont();
        Tick(GoUpgrade, pass.ShowUpLevel > 0);
        TxtUpgrade.Content = Say("Level", pass, pass.ShowUpLevel);
        Tick(GoGameIntegral, pass.Coefficient > 0);
        // Coefficient is in hundredths of a percent: 2500 shows as 25%.
        TxtIntegral.Content = Say("Point", pass, $"{pass.Coefficient / Percent}%");
        // A type without a readable level range counts as unlocking everything, from level 1 to
        // the last.
        var (first, last) = LevelRange.Ends(CfgDataMgr.Instance.GetPassportTypeDataByTypeId(pass.TypeId)?.UnlockLevel ?? "")
            ?? (1, BattlePassportMgr.Instance.MaxLv);
        TxtUnlock.Content = Say("Award", pass, first, last);
        Tick(GoNamePrivilege, pass.SpecialNameShowType > 0);
        TxtNamePrivilege.SetText(Say("Name", pass));
        SelfPlayerInfo.PlayerInfo.SetNamePassPortInfo(null, TxtNamePrivilege, (int)pass.SpecialNameShowType, FontStyle.Bold);
    }

    static void Tick(Image box, bool isOn) => box.SetSpriteDynamic(isOn ? "ui_check_on" : "ui_check_off");

    /// <summary>
    /// Kind "Level" and type 2 give the key BattlePass_Detail_GeneralContent_Level_2, so a new type
    /// needs texts of its own.
    /// </summary>
    static string Say(string kind, PassportData pass, params object?[] values) =>
        Localization.GetText($"BattlePass_Detail_GeneralContent_{kind}_{pass.TypeId}", values);
}
