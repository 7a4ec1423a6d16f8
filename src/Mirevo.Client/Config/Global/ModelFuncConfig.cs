namespace Mirevo.Client.Config;

/// <summary>Which parts of the game this edition has. A part without a row is closed.</summary>
[AutoCreateSingleton]
[ResourceConfig("Config/global/ModelFuncConfig.bin", useBundle: false)]
public class ModelFuncConfig : ResMetaSingleton<ModelFuncConfig>
{
    public ModelFunc[] ModelFuncs = [];

    public static bool GetModelFuncOpen(ModelFuncType funcType)
    {
        foreach (var row in Instance.ModelFuncs)
            if (row.FuncType == funcType)
                return row.SwitchOnNormal;
        return false;
    }
}
