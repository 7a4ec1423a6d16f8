namespace Mirevo.ContentBuilder;

/// <summary>What all window files are made of.</summary>
sealed record TemplateParts(Theme Theme, WidgetSet Widgets, ClassIndex Classes, AssetStandIns Assets,
    IReadOnlyDictionary<string, TextTable> Texts, FaultList Faults);
