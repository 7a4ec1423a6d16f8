namespace Mirevo.Client.Lobby;

/// <summary>Names the mode of a match. All else is the result's own window, which can be seen through this panel.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIShareSettlement")]
public class UIShareSettlement : PictureOf<PvpCombatSettlement>
{
    public Text pattern;

    protected override void Fill(PvpCombatSettlement match)
    {
        if (match.MainPlayCampData is { } row)
            pattern.Content = Localization.GetText($"Mode_Type_{(int)row.Mode}");
    }
}
