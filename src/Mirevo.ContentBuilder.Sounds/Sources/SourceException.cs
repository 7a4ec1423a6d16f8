namespace Mirevo.ContentBuilder;

/// <summary>A fault in a source. Whoever reads many sources reports it and goes on with the next one.</summary>
public sealed class SourceException(SourceFault fault) : Exception(fault.ToString())
{
    public SourceFault Fault => fault;
}
