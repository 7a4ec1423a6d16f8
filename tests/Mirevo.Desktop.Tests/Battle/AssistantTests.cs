using Condition = Mirevo.Client.Config.BattleAuxiliaryConfig.CheckTriggerCondition;

namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class AssistantTests
{
    [Theory]
    [InlineData(50, 10, true)]
    [InlineData(51, 10, false)]
    [InlineData(50, 9, false)]
    public void HelpIsDueWhenAllConditionsHold(int health, int round, bool isDue) => Assert.Equal(isDue, new BattleAuxiliaryConfig
    {
        TriggerConditions =
        [
            new() { CheckType = Condition.ECheckType.Hp, Op = ComparisonOperator.LessEqual, CheckValue = 50 },
            new() { CheckType = Condition.ECheckType.Round, Op = ComparisonOperator.GreaterEqual, CheckValue = 10 },
        ],
    }.CheckTrigger(health, round));

    [Fact]
    public void ManyCopiesOfACheapHeroAreNearestToAStar()
    {
        using var match = new ShownMatch("match");
        var dear = Piece(
            (uint)BattleContent.Tables.Characters.Values.First(
                row => row is { Kind: BattleCore.CharacterKind.Hero, Price: 5, Star: 1 }).Id);
        var (cheap, risen, finished) = (Piece(110011), Piece(110232), Piece(110043));
        Assert.Equal([cheap, dear, risen], BattleGuideAuxiliary.NearestToStar(
            [(risen, true), (dear, false), (dear, true), (finished, true), (Piece(110041), false), (cheap, false), (cheap, false)]));

        static ChessCardRes Piece(uint id) => BattleChessCardResManager.Instance.GetResById(id)!;
    }
}
