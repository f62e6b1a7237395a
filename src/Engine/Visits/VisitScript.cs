namespace Kroxy.Engine;

/// <summary>Turns the lines of a visit into what it does, in order: loops repeated, and other files read in.</summary>
sealed class VisitScript(VisitActions actions, Func<string, string[]>? readFile)
{
    public readonly record struct Act(VisitLine Line, IEnumerable<Wait> Steps);

    int m_nActs;

    /// <summary>Mistakes are found now; a loop asks its question when its turn comes.</summary>
    public IEnumerable<Act> Read(IEnumerable<string> script) =>
        ReadBlock(new(script.Select((text, index) => new VisitLine(index + 1, text)).Where(line => line.HasMore)), opening: null);

    static IEnumerable<Act> Repeat(Func<string?> whatIsWrong, float rounds, IEnumerable<Act> body)
    {
        for (int round = 0; round < rounds && whatIsWrong() is null; round++)
            foreach (var act in body) yield return act;
    }

    IEnumerable<Act> ReadBlock(Queue<VisitLine> lines, VisitLine? opening)
    {
        List<IEnumerable<Act>> parts = [];
        while (lines.TryDequeue(out var line))
        {
            if (opening is not null && line.Takes("end")) return parts.SelectMany(part => part);
            parts.Add(
                line.Takes("while")
                    ? Repeat(VisitActions.ReadQuestion(line), line.Number("a number of rounds"), ReadBlock(lines, line))
                : line.Takes("play") ? Read(ReadFile(line))
                : [ReadAct(line)]);
            if (line.HasMore) throw line.Mistake($"\"{line.Rest("")}\" is too much");
        }
        return opening is null ? parts.SelectMany(part => part) : throw opening.Mistake("its \"end\" is missing");
    }

    // A first line that moves the clock does so now, before the game asks the services which day it is.
    Act ReadAct(VisitLine line)
    {
        bool setsTheDate = m_nActs++ == 0 && line.NextPath == "clock";
        var steps = actions.Read(line);
        return new(line, setsTheDate ? steps.ToList() : steps);
    }

    string[] ReadFile(VisitLine line)
    {
        string file = line.Word("a file name");
        try { return readFile?.Invoke(file) ?? throw new IOException(); }
        catch (IOException) { throw line.Mistake($"there is no file {file}"); }
    }
}
