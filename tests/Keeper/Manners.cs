using Kroxy.Tests.Tutorials;

namespace Kroxy.Tests.Keeper;

/// <summary>Does what the game asks for: hears the mentor out, follows her arrows, answers dialogs, and finds the way home.</summary>
sealed class Manners(Hands hands, HeadlessHost host)
{
    const float Patience = 4, MostWaiting = 60;

    readonly Newcomer m_pPupil = new(host);

    /// <summary>Does one thing that the screen asks for; false while there is nothing, or only something to watch.</summary>
    public bool Obey()
    {
        if (m_pPupil.Look() is not { } move) return false;
        hands.Note(move.Name.Split('\n')[0]);
        move.Make();
        return true;
    }

    /// <summary>
    /// Answers whatever comes up until the condition holds, and goes on by itself if nothing does. False if that leads nowhere.
    /// </summary>
    public bool ObeyUntil(Func<bool> condition)
    {
        for (float idle = 0; idle < MostWaiting; idle += 0.2f)
        {
            if (condition()) return true;
            if (Obey()) idle = 0;
            else if (idle > Patience && m_pPupil.Wander() is { } move)
            {
                hands.Note(move.Name);
                move.Make();
                hands.Wait(1);
            }
            hands.Wait(0.2f);
        }
        return condition();
    }

    /// <summary>Comes back to the calm park from wherever the player is.</summary>
    public bool GoHome() => ObeyUntil(() => Hands.IsParkCalm);
}
