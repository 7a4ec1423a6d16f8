using Mirevo.Client.NativeBinding;

namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class MatchTests
{
    [Fact]
    public void OfflineMatchRunsToItsEnd()
    {
        using var battle = new OfflineBattle();
        battle.Run(200);
        foreach (var line in battle.Client.Log.Take(80)) Console.WriteLine(line);
        Assert.Empty(battle.Errors);
    }
}
