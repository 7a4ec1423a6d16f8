using System.Text;

namespace Mirevo.Client.App;

/// <summary>Shows testers details of the device.</summary>
public class DeviceInfo : Component
{
    public Text messageText;

    readonly StringBuilder _info = new();

    protected override void HookStart()
    {
        _info.Clear().AppendLine("设备与系统信息:");
        GetMessage("设备模型", Device.Model);
        GetMessage("设备名称", Device.Name);
        GetMessage("设备类型（PC电脑，掌上型）", Device.IsMobile ? "Handheld" : "Desktop");
        GetMessage("系统内存大小MB", $"{Device.Memory}");
        GetMessage("操作系统", $"{Device.System} {Device.SystemVersion}");
        GetMessage("设备唯一标识符", Device.Id);
        GetMessage("显卡名称", Device.GraphicsName);
        GetMessage("显卡类型", "OpenGL");
        GetMessage("显卡供应商", Gpu.Vendor);
        GetMessage("显卡版本号", Device.GraphicsVersion);
        GetMessage("显存大小MB", $"{Device.GraphicsMemory}");
        GetMessage("显卡是否支持多线程渲染", $"{false}");
        GetMessage("支持的渲染目标数量", $"{Gpu.MostTargets}");
        messageText.Content = _info.ToString();
    }

    /// <summary>Adds a line from a name and its value; ignores anything else.</summary>
    void GetMessage(params string[] pair)
    {
        if (pair is [var name, var value])
            _info.AppendLine($"{name}:{value}");
    }
}
