/*
 * Declares a PendingMenu panel whose OnClose does nothing, and its screen state.
 */
namespace Mirevo.Client.Economy;

[Pending]
public class UIBPBuyLVPanel : PendingMenu<UIBPBuyLVPanel>
{
    public static void OnClose() { }
}

public class HallBPBuyLVPanelState : ScreenState<HallBPBuyLVPanelState, UIBPBuyLVPanel>;
