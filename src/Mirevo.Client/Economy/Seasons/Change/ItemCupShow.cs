/*
 * Shows the icon and localized name of one cup; a null cup passes null on for both.
 */
namespace Mirevo.Client.Economy;

/// <summary>A rank on a reel.</summary>
public class ItemCupShow : UILink
{
    public Image picCup;
    public Text textCupName;

    public void Fill(CupData? cup)
    {
        DoInitIfDont();
        picCup.SetSpriteDynamic(cup?.Icon);
        textCupName.Content = Localization.GetCfgText(cup?.Name);
    }
}
