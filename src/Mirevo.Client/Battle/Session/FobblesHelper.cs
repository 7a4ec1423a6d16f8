namespace Mirevo.Client.Battle;

/// <summary>Matches for beans.</summary>
public static partial class FobblesHelper
{
    /// <summary>What is shown instead of a piece that the local player may not know.</summary>
    public const string MaskChessIcon = "hero_1056", MaskChessModel = "role/templates/h05602/h056s1";

    /// <summary>Rules for such matches inside the process. The server reads the calls one by one.</summary>
    public const string LuaTest = """
        game = Game()
        function OnInit()
            game:SetEnableRefreshShopWithMoney(1)
            game:SetFobblesEnableTripleHappy(1)
            game:SetFobblesEnableNormalShopRefresh(1)
            game:SetEnableHideChessInBag(1)
            game:SetTicketShouldBeDistributed(1)
            game:SetMoneyType(1001)
            game:SetRefreshShopMoneyCosts(100)
            game:SetMoneyDistributeRule({50, 30, 10, 0, 0, 0, 0, 0})
            game:SetFreeRefreshShopCount({{1, 3}, {10, 5}, {30, 10}})
            game:SetPayRefreshShopCount({{1, 0}, {5, 3}, {10, 4}})
            game:SetRefreshCostsMultRate(2)
        end
        """;
}
