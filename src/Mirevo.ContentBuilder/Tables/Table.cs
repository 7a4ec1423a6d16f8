using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Mirevo.ContentBuilder;

/// <summary>A table that was read, with the line of each row for messages about it.</summary>
sealed class Table
{
    const string RowField = "Datas";

    readonly List<(IMessage Row, SourceLine Line)> _rows = [];

    public Table(SourceFile file, MessageDescriptor type, FaultList faults)
    {
        if (file.Text.TrimStart().StartsWith('{'))
        {
            Message = ReadRecord(file, type);
            _rows.Add((Message, new SourceLine(file, 1, "")));
            return;
        }
        Message = type.Parser.ParseFrom(ByteString.Empty);
        var field = type.FindFieldByName(RowField)
            ?? throw file.Fault(1, "MC202", $"'{type.Name}' is a single record: write it as {{ … }}");
        var target = (IList)field.Accessor.GetValue(Message);
        foreach (var line in file.Lines().Where(line => line.Text is not ("[" or "]")))
            faults.Try(() =>
            {
                foreach (var row in ReadRows(line, field.MessageType))
                {
                    target.Add(row);
                    _rows.Add((row, line));
                }
            });
    }

    public IMessage Message { get; }

    /// <summary>All rows, or the single record.</summary>
    public IReadOnlyList<(IMessage Row, SourceLine Line)> Rows => _rows;

    static IMessage[] ReadRows(SourceLine line, MessageDescriptor type)
    {
        var text = line.Text.TrimEnd(',');
        if (!text.StartsWith('{') || !text.EndsWith('}'))
            throw line.Fault("MC202", "each row stands on a line of its own: { … }");
        try
        {
            return [.. ManyRows.Of(text, type).Select(row => JsonParser.Default.Parse(row, type))];
        }
        catch (Exception exception) when (exception is InvalidProtocolBufferException or InvalidJsonException)
        {
            throw line.Fault("MC203", exception.Message);
        }
    }

    static IMessage ReadRecord(SourceFile file, MessageDescriptor type)
    {
        try
        {
            return JsonParser.Default.Parse(file.Text, type);
        }
        catch (Exception exception) when (exception is InvalidProtocolBufferException or InvalidJsonException)
        {
            throw file.Fault(file.LineOf(WordIn(exception.Message)), "MC203", exception.Message);
        }
    }

    /// <summary>The parser tells no place, but it quotes the word that it stumbled over.</summary>
    static string WordIn(string message) => message.Split('\'', '"') is [_, { Length: > 0 } quoted, ..] ? quoted : message.Split(' ')[^1];
}
