namespace Mirevo.Client.Economy;

/// <summary>Bonuses for a limited time.</summary>
[AutoCreateSingleton]
public class BuffManager : Singleton<BuffManager>
{
    /// <param name="tip">Effect and remaining time, if requested.</param>
    [Pending]
    public bool CheckBuffValid(BuffEffectType type, out string tip, bool packTip = false)
    {
        tip = "";
        return false;
    }
}
