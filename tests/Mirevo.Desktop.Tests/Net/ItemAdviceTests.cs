namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class ItemAdviceTests
{
    const int Caster = 110061, Fighter = 110011, Knife = 6001;

    /// <summary>Players look at one piece after the other, faster than the server answers.</summary>
    [Fact]
    public void ANewServerKnowsWhatSuitsHeroesAndEachQuestionIsAnswered()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        var advice = FormationRecommendManager.Instance;
        var answers = new Dictionary<int, List<int>>();

        advice.ReqRecommendEquip(Caster, answers.Add);
        advice.ReqRecommendEquip(Fighter, answers.Add);
        Assert.False(advice.CheckChessRecommendEquips(Knife, Fighter));

        for (var sent = 0; sent < 3; sent++)
            game.After(.2f); // the link sends one after the other
        game.Until(() => answers.Count == 2 && advice.CheckChessRecommendEquips(Knife, Fighter));
        Assert.False(advice.CheckChessRecommendEquips(Knife, Caster));
        Assert.NotEqual(answers[Caster][0], answers[Fighter][0]);
    }
}
