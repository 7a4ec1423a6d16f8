namespace Mirevo.Client.Battle;

/// <summary>The end of a match. Modes with an end of their own derive a class with their <see cref="BattleModeAttribute"/>.</summary>
[TypeRegister(typeof(BattleEndScenario), ignoreThisType: true)]
public class BattleEndScenario : Scenario
{
    static readonly Dictionary<BattleMode, Type> _typeDict = TypeFactory.GetTypes(typeof(BattleEndScenario))
        .ToDictionary(BattleModeAttribute.Get);

    public BattleResultData ResultData { get; set; } = new();

    public static BattleEndScenario Create(BattleMode mode) =>
        _typeDict.TryGetValue(mode, out var type) ? (BattleEndScenario)Activator.CreateInstance(type)! : new BattleEndScenario();
}
