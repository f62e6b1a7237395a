using Kroxy.Tests.Tutorials;

namespace Kroxy.Tests.Keeper;

/// <summary>
/// Does what the game asks for: hears the mentor out, follows her arrows, answers dialogs, does at each place what that is for,
/// and finds the way home.
/// </summary>
sealed class Manners(Hands hands, HeadlessHost host)
{
    const float Patience = 4, MostWaiting = 60;

    /// <summary>How often a dialog is answered as usual on the way home, before every button of it is tried.</summary>
    const int PoliteAnswers = 25;

    /// <summary>What people press to get what a dialog has for them, or to be let out.</summary>
    static readonly string[] Gains = ["ButtonCollect", "ButtonClaim", "ButtonDone", "ButtonPark", "ButtonOk", "ButtonOK"];

    readonly Newcomer m_pPupil = new(host);
    readonly Dictionary<Place, Action> m_vPastimes = [];
    Place m_eLeaving;
    readonly Dictionary<string, int> m_vAnswers = [];

    /// <summary>Says what the player does whenever something leads to this place. After that it is time to leave.</summary>
    public void Learn(Place place, Action pastime) => m_vPastimes[place] = pastime;

    /// <summary>Does one thing that the screen asks for; false while there is nothing, or only something to watch.</summary>
    public bool Obey()
    {
        if (Places.Current == Place.Park) m_eLeaving = Place.Park;
        if (Hands.Dialog is { IsActive: true } dialog && KroxyGameInput.ReachesDialogs && Answer(dialog)) return true;
        bool isOut = Places.Current is not (Place.Park or Place.DigSiteSelector);
        if (isOut && Hands.IsFree && SaveGame.File.isTutorialCompleted(KroxyTutorialSO.eTutorialID.Intro)) return PassTheTime();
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
        float waited = 0;
        for (float idle = 0; idle < MostWaiting && waited < 10 * MostWaiting; idle += 0.2f, waited += 0.2f)
        {
            if (condition()) return true;
            if (Obey()) idle = 0;
            else if (idle > Patience && hands.Tap("MapControls/Back")) idle = 0;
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
    public bool GoHome()
    {
        m_vAnswers.Clear();
        return ObeyUntil(() => Hands.IsParkCalm);
    }

    bool PassTheTime()
    {
        var place = Places.Current;
        if (m_eLeaving != place && m_vPastimes.GetValueOrDefault(place) is { } pastime)
        {
            hands.Note("looks around");
            pastime();
        }
        m_eLeaving = place;
        if (Places.Current != place || !Hands.IsFree) return true;
        if (place != Place.DigSite) host.Press(Key.Escape);
        else if (!hands.Tap("ButtonExit"))
        {
            m_eLeaving = Place.Park;   // something is still to be found
            return false;
        }
        hands.Wait(0.5f);
        if (place == Place.DigSite && Hands.Dialog is DialogMentor) m_eLeaving = Place.Park;   // she says so
        return !Hands.IsFree;
    }

    /// <summary>A button that is about to pop up is waited for.</summary>
    bool Press(SceneObject button) =>
        hands.Tap(button) || (button.Transform.Scale == Vector2.Zero && hands.Until(() => hands.Tap(button), seconds: 3));

    /// <summary>Takes what there is to take; false if it is answered like any other.</summary>
    bool Answer(TDialog dialog)
    {
        int answers = m_vAnswers[dialog.Object.Name] = m_vAnswers.GetValueOrDefault(dialog.Object.Name) + 1;
        if (answers > PoliteAnswers || (answers > 1 && dialog is DialogTournamentExit))
        {
            var buttons = dialog.Object.GetAllInChildren<IPointerClick>();
            return hands.Tap(buttons.Skip(hands.Luck.Next(buttons.Count)));
        }
        if (dialog is DialogDailyGift gift && gift._Boxes is { IsOffered: true, IsChosen: false })
            return hands.Tap(gift._Boxes.Object.GetAllInChildren<Button>().Skip(hands.Luck.Next(3)));
        return dialog is not (DialogMentor or DialogEnterName or DialogHangar or DialogSelectDecoration)
            && Gains.Any(name => dialog.Object.Find(name) is { IsActive: true } button && Press(button));
    }
}
