/*
 * Lets the player pick a quality, starting from the one given to OpenUI, and passes the confirmed
 * one to the callback.
 */
namespace Mirevo.Client.Economy;

/// <summary>Shows only goods of one rank.</summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIBagItemQuality")]
[Until(Stay.Page)]
public class UIBagItemQuality : BagFilter<UIBagItemQuality>
{
    Action<ITEMQUALITY> _onclick;

    /// <param name="quality"><see cref="ITEMQUALITY.Null"/> for all.</param>
    public static void OpenUI(ITEMQUALITY quality, Action<ITEMQUALITY> onclick)
    {
        ShowPopup();
        // Without an instance nothing is stored, and onclick is never called.
        if (!HasInstance)
            return;
        (Instance.CurQuality, Instance._onclick) = (quality, onclick);
        Instance.UpdateBtb();
    }

    protected override void Confirm() => _onclick(CurQuality);
}
