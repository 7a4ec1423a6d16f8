/*
 * Asks the host's controller for a shop refresh, and does nothing while there is no live
 * controller.
 */
namespace Mirevo.Client.Battle;

/// <summary>Deals new cards.</summary>
public class FreshStore : InstantSet
{
    protected override void Apply()
    {
        if (BattleLogicHelper.HostController is { swigCPtr: not 0 } controller)
            controller.req_RefeshShop();
    }
}
