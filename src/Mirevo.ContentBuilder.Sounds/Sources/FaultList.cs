namespace Mirevo.ContentBuilder;

/// <summary>All faults of a run, so that one build shows every one of them. Any thread.</summary>
/// <param name="isDraft">What is still missing is only a warning: windows need not wait for their pictures and texts.</param>
public sealed class FaultList(bool isDraft = false)
{
    readonly List<SourceFault> _faults = [];

    public bool HasErrors { get { lock (_faults) return _faults.Exists(fault => !fault.IsWarning); } }

    public void Add(SourceFault fault)
    {
        lock (_faults)
            _faults.Add(fault);
    }

    /// <summary>For things that a window names and nobody has made yet.</summary>
    public void AddMissing(SourceException exception) => Add(exception.Fault with { IsWarning = isDraft });

    public void Warn(SourceException exception) => Add(exception.Fault with { IsWarning = true });

    /// <summary>Runs a step that may meet a fault; false when it did.</summary>
    public bool Try(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (SourceException exception)
        {
            Add(exception.Fault);
        }
        catch (AggregateException exception) when (exception.Flatten().InnerExceptions.All(inner => inner is SourceException))
        {
            foreach (var inner in exception.Flatten().InnerExceptions)
                Add(((SourceException)inner).Fault);
        }
        return false;
    }

    public SourceFault[] Sorted()
    {
        lock (_faults)
            return [.. _faults.Distinct().OrderBy(fault => fault.File, StringComparer.Ordinal).ThenBy(fault => fault.Line)
                .ThenBy(fault => fault.Text, StringComparer.Ordinal)];
    }
}
