namespace Mirevo.ContentBuilder;

/// <summary>One note of a finished tune, in seconds.</summary>
sealed record TuneNote(TunePart Part, double Start, double Length, int Pitch, double Force);
