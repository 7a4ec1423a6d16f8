using Mirevo.Client.Battle;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>The players at the edge of the screen.</summary>
[Collection(nameof(Battle))]
public class PlayerRowTests
{
    /// <summary>The team sees what one of them gives the other.</summary>
    [Fact]
    public void GiftsAreTold()
    {
        using var match = new ShownMatch("match-team");
        match.GoTo(2, ERoundPhase.RP_BUILD_FORMATION);
        match.Until(() => match.Player.GetBagItemsCound() > 0);
        var item = match.Player.playerCPPCore.bag_items[0];
        var name = new EquipmentRes(item.id).LocalizationName;
        BattleLogicHelper.LockController.req_GiveEquipToTeammate(item.equip_handle);

        var row = UIBattlePlayerPanel.Instance.BattlePlayerSimpleList[0];
        match.Until(() => row.Bubble.Node.ActiveInTree, seconds: 5);
        Assert.Equal(["gives", name], row.Bubble.ObjectNode.Children.Select(part => part.Get<Text>()?.Content).OfType<string>());
    }
}
