/*
 * Turns a dialog into an awaitable question: `ask` stores the subject with the promise's resolver,
 * and `answer` clears both, then resolves with the reply or undefined.
 */
import { useState } from 'react'

interface Question<Subject, Reply> {
  subject: Subject
  give: (reply?: Reply) => void
}

export function useQuestion<Reply, Subject = undefined>() {
  const [question, setQuestion] = useState<Question<Subject, Reply>>()
  return {
    isOpen: !!question,
    subject: question?.subject,
    ask: (subject: Subject) => new Promise<Reply | undefined>(give => setQuestion({ subject, give })),
    answer(reply?: Reply) {
      setQuestion(undefined)
      question?.give(reply)
    },
  }
}
