namespace Mirevo.Client.Economy;

/// <summary>What a sum gives. A picture in place of words shows how much it is.</summary>
public class AccumulativeView : TaskRow
{
    const string PaidColor = "#FFE828", SpentColor = "#FFDF9A";

    /// <summary>The picture, on the colour of its rank.</summary>
    public Image Tex, Quality_bg, frame;

    /// <summary>Whose look tells whether the award waits.</summary>
    public Image Quality;

    /// <summary>The currency that is counted.</summary>
    public Image Icon;

    public override void SetFillParam(object? p, int idx)
    {
        base.SetFillParam(p, idx);
        if (p is not TaskInfo task)
            return;
        _ = uint.TryParse(task.BaseData.Title, out var rank);
        Tex.SetSpriteDynamic(task.Icon);
        Quality_bg.SetSpriteDynamic($"ui_lclx_bg{rank}");
        frame.SetSpriteDynamic($"ui_lclx_frame{rank}");
        Quality.SetSpriteDynamic($"ui_lx_xinxikuang{(task.IsGot ? 3 : task.CanGot ? 2 : 1)}");
        var isPaid = task.BaseData.Cond?.Type == CONDTYPE.AccumulativePay;
        Count.Content = $"<color={(isPaid ? PaidColor : SpentColor)}>{task.CurProg:N0}</color>/{task.TargetProg:N0}";
        if (IconOf(task.BaseData.Cond) is { } currency)
            Icon.SetSpriteDynamic(currency);
    }

    static string? IconOf(Cond? counted) => counted switch
    {
        { Type: CONDTYPE.AccumulativePay } or { Para: [_, SpendingActivity.Donuts, ..] } => "ui_zy_icon_ttq",
        { Para: [_, SpendingActivity.Candy, ..] } => "ui_zy_icon_tg",
        { Para: [_, SpendingActivity.Gingerbread, ..] } => "ui_zy_icon_jbr",
        _ => null,
    };
}
