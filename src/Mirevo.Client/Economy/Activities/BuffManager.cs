namespace Mirevo.Client.Economy;

/// <summary>Bonuses that last for a time.</summary>
[AutoCreateSingleton]
public class BuffManager : Singleton<BuffManager>
{
    /// <param name="tip">What it does and how long it lasts, when asked for.</param>
    [Pending]
    public bool CheckBuffValid(BuffEffectType type, out string tip, bool packTip = false)
    {
        tip = "";
        return false;
    }
}
