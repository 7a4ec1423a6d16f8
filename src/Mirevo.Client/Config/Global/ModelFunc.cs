namespace Mirevo.Client.Config;

public class ModelFunc
{
    public ModelFuncType FuncType;

    /// <summary>For test editions, which don't exist at the moment.</summary>
    public bool SwitchOnPredist;

    public bool SwitchOnNormal;
}
