namespace Mirevo.Client.Battle;

/// <summary>A number of the match, with some arithmetic.</summary>
[Authored]
public abstract class NumberBase
{
    public List<Operation> OperationQueue = [];

    public int Value
    {
        get
        {
            var value = RawValue;
            foreach (var step in OperationQueue)
                value = step.Operate(value);
            return value;
        }
    }

    protected static ChessPlayerBridge? Host => BattleLogicHelper.HostPlayer;

    protected abstract int RawValue { get; }

    public virtual void Initialize() { }

    public virtual void UnInitialize() { }
}
